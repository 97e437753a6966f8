import { Page } from '../../../../app/page'
import type { ScreenArguments } from '../../../../app/screens'
import { usePageState } from '../../../../app/use_page_state'
import { PageButton } from '../../../../common/ui/buttons/page_button'
import { GroupNameAndPicture } from '../../product_groups/group_name_and_picture'
import { SubCategoryDetailsState } from './sub_category_details_state'

export function SubCategoryDetailsPage({ subCategory }: ScreenArguments<'SubCategoryDetailsPage'>) {
  const { change, update } = usePageState(
    'SubCategoryDetailsPage',
    page => new SubCategoryDetailsState(page, subCategory),
  )
  return (
    <Page title="সাব ক্যাটাগরি বিস্তারিত" footer={<PageButton label="আপডেট করুন" onClick={update} />}>
      <GroupNameAndPicture entry={change} label="সাব ক্যাটাগরি নাম*" saved={subCategory} />
    </Page>
  )
}
