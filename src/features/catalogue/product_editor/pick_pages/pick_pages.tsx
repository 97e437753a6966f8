import type { ComponentChildren } from 'preact'
import { Page } from '../../../../app/page'
import { usePage } from '../../../../app/page_stack_view'
import type { ScreenArguments } from '../../../../app/screens'
import { AssetImage } from '../../../../assets/asset_image'
import { NetworkImage } from '../../../../common/ui/images/network_image'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { EmptyView } from '../../../../common/ui/page_states/empty_view'
import type { Category, SubCategory } from '../../data/category'
import './pick_pages.css'

export function SelectUnit({ units }: ScreenArguments<'SelectUnit'>) {
  return (
    <Page title="পণ্যের একক নির্বাচন করুন">
      <LoadedView of={units}>
        {shown => <Entries of={shown}>{unit => <span class="pick-pages-name">{unit.nameEn}</span>}</Entries>}
      </LoadedView>
    </Page>
  )
}

export function SelectCategoryView({ categories }: ScreenArguments<'SelectCategoryView'>) {
  return (
    <Page title="ক্যাটাগরি নির্বাচন করুন">
      <LoadedView of={categories}>
        {shown => <Entries of={shown}>{category => <Shelf shelf={category} />}</Entries>}
      </LoadedView>
    </Page>
  )
}

export function SelectSubCategoryView({
  categories,
  subCategories,
}: ScreenArguments<'SelectSubCategoryView'>) {
  return (
    <Page title="সাব ক্যাটাগরি নির্বাচন করুন">
      <LoadedView of={categories}>
        {() => <Entries of={subCategories.value}>{subCategory => <Shelf shelf={subCategory} />}</Entries>}
      </LoadedView>
    </Page>
  )
}

interface EntriesProps<Entry> {
  of: readonly Entry[]
  children: (entry: Entry) => ComponentChildren
}

/** The page closes with the entry that is tapped. */
function Entries<Entry extends { id?: number }>({ of: entries, children }: EntriesProps<Entry>) {
  const page = usePage<Entry>()
  if (entries.length === 0)
    return <EmptyView image="assets/images/empty_box.png" message="কোন তথ্য নেই!" subMessage="" />
  return (
    <div class="pick-pages">
      {entries.map(entry => (
        <button
          key={entry.id}
          type="button"
          class="link-row pick-pages-row"
          onClick={() => page.close(entry)}
        >
          {children(entry)}
          <AssetImage path="assets/icons/chevron_right.svg" />
        </button>
      ))}
    </div>
  )
}

function Shelf({ shelf: { thumb, name } }: { shelf: Category | SubCategory }) {
  return (
    <>
      <NetworkImage url={thumb} standIn="assets/images/empty_box.png" width={32} height={32} />
      <span class="pick-pages-name">{name}</span>
    </>
  )
}
