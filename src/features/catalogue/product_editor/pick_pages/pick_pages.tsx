import type { ComponentChildren } from 'preact'
import { Page } from '../../../../app/page'
import { usePage } from '../../../../app/page_stack_view'
import type { ScreenArguments } from '../../../../app/screens'
import { AssetImage } from '../../../../assets/asset_image'
import { ColorUtils } from '../../../../common/ui/colors'
import { ImageLoading } from '../../../../common/ui/images/image_loading'
import type { Category, SubCategory } from '../../data/category'
import './pick_pages.css'

export function SelectUnit({ unitList }: ScreenArguments<'SelectUnit'>) {
  return (
    <PickPage title="পণ্যের একক নির্বাচন করুন" entries={unitList.value}>
      {unit => <span class="pick-pages-name">{unit.nameEn}</span>}
    </PickPage>
  )
}

export function SelectCategoryView({ categoryList }: ScreenArguments<'SelectCategoryView'>) {
  return (
    <PickPage title="ক্যাটাগরি নির্বাচন করুন" entries={categoryList.value}>
      {category => <Shelf shelf={category} />}
    </PickPage>
  )
}

export function SelectSubCategoryView({ subCategoryList }: ScreenArguments<'SelectSubCategoryView'>) {
  return (
    <PickPage title="সাব ক্যাটাগরি নির্বাচন করুন" entries={subCategoryList.value}>
      {subCategory => <Shelf shelf={subCategory} />}
    </PickPage>
  )
}

interface PickPageProps<Entry> {
  title: string
  entries: readonly Entry[] | undefined
  children: (entry: Entry) => ComponentChildren
}

/** Closes with the entry that was tapped. */
function PickPage<Entry extends { id?: number }>({ title, entries = [], children }: PickPageProps<Entry>) {
  const page = usePage<Entry>()
  return (
    <Page title={title}>
      <div class="pick-pages">
        {entries.map(entry => (
          <button key={entry.id} type="button" class="pick-pages-row" onClick={() => page.close(entry)}>
            {children(entry)}
            <AssetImage path="assets/icons/chevron_right.svg" color={ColorUtils.grey3} />
          </button>
        ))}
      </div>
    </Page>
  )
}

function Shelf({ shelf: { thumb, name } }: { shelf: Category | SubCategory }) {
  return (
    <>
      <ImageLoading url={thumb} placeholder="assets/images/empty_box.png" width={32} height={32} />
      <span class="pick-pages-name">{name}</span>
    </>
  )
}
