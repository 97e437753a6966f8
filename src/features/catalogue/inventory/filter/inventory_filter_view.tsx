import { Page, PageBar } from '../../../../app/page'
import { usePageState } from '../../../../app/use_page_state'
import { PageButton } from '../../../../common/ui/buttons/page_button'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { EmptyView } from '../../../../common/ui/page_states/empty_view'
import type { FilterItem } from '../../data/filter_item'
import { offeredSubCategories } from './filter_items'
import { InventoryFilterState } from './inventory_filter_state'
import './inventory_filter_view.css'

export function InventoryFilterView() {
  const state = usePageState('InventoryFilterView', page => new InventoryFilterState(page))
  return (
    <Page
      bar={<PageBar title="ফিল্টার" backAction="closes" />}
      footer={<PageButton label="ফলাফল দেখুন" onClick={state.done} />}
    >
      <LoadedView of={state.categories}>
        {({ records }) => (records.length > 0 ? <Choices state={state} /> : <NoItems />)}
      </LoadedView>
    </Page>
  )
}

function Choices({ state }: { state: InventoryFilterState }) {
  const items = state.items.value
  const categories = items.filter(({ type }) => type === 'master_cat')
  const publications = items.filter(({ type }) => type === 'publications')
  return (
    <div class="inventory-filter">
      <Section title="ক্যাটাগরি" items={categories} onTap={state.tap} />
      <Section title="সাব ক্যাটাগরি" items={offeredSubCategories(items)} onTap={state.tap} />
      <Section title="পাবলিকেশন" items={publications} onTap={state.tap} />
    </div>
  )
}

function NoItems() {
  return (
    <EmptyView
      image="assets/images/empty_box.png"
      message="No filter items!"
      subMessage="এখন পর্যন্ত বিক্রির খাতা দিয়ে কোন কিছু বিক্রি করা হয় নি।"
    />
  )
}

interface SectionProps {
  title: string
  items: readonly FilterItem[]
  onTap: (item: FilterItem) => void
}

const chipsInRow = 8

function Section({ title, items, onTap }: SectionProps) {
  const rows = Array.from({ length: Math.ceil(items.length / chipsInRow) }, (_, row) =>
    items.slice(row * chipsInRow, (row + 1) * chipsInRow),
  )
  return (
    <section class="inventory-filter-section">
      <h2>{title}</h2>
      <div class="inventory-filter-chips">
        {rows.map(row => (
          <div key={row[0]?.id} class="inventory-filter-row">
            {row.map(item => (
              <button
                type="button"
                key={item.id}
                class="inventory-filter-chip"
                aria-pressed={item.selectionStatus}
                onClick={() => onTap(item)}
              >
                <span>{item.name}</span>
              </button>
            ))}
          </div>
        ))}
      </div>
    </section>
  )
}
