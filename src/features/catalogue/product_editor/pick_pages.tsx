import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { LoadedView } from '../../../common/ui/loaded_view'
import type { Category, SubCategory } from '../data/category'
import { PickList } from '../parts/pick_list'

export function SelectUnit({ units }: ScreenArguments<'SelectUnit'>) {
  return (
    <Page title="পণ্যের একক নির্বাচন করুন">
      <LoadedView of={units}>{shown => <PickList entries={shown} nameOf={unit => unit.nameEn} />}</LoadedView>
    </Page>
  )
}

export function SelectCategoryView({ categories }: ScreenArguments<'SelectCategoryView'>) {
  return (
    <Page title="ক্যাটাগরি নির্বাচন করুন">
      <LoadedView of={categories}>{shown => <Shelves shelves={shown} />}</LoadedView>
    </Page>
  )
}

export function SelectSubCategoryView({
  categories,
  subCategories,
}: ScreenArguments<'SelectSubCategoryView'>) {
  return (
    <Page title="সাব ক্যাটাগরি নির্বাচন করুন">
      <LoadedView of={categories}>{() => <Shelves shelves={subCategories.value} />}</LoadedView>
    </Page>
  )
}

function Shelves({ shelves }: { shelves: readonly (Category | SubCategory)[] }) {
  return <PickList entries={shelves} nameOf={({ name }) => name} pictureOf={({ thumb }) => thumb} />
}
