import { Page } from '../../../../app/page'
import type { ScreenArguments } from '../../../../app/screens'
import { usePageState } from '../../../../app/use_page_state'
import { PageButton } from '../../../../common/ui/buttons/page_button'
import { GroupNameAndPicture } from '../../product_groups/group_name_and_picture'
import { SubCategoryAddState } from './sub_category_add_state'

export function SubCategoryAddView({ parentId }: ScreenArguments<'SubCategoryAddView'>) {
  const state = usePageState('SubCategoryAddView', page => new SubCategoryAddState(page, parentId))
  return (
    <Page title="নতুন সাব ক্যাটাগরি" footer={<PageButton label="সেভ করুন" onClick={state.save} />}>
      <GroupNameAndPicture entry={state.groupForm} label="সাব ক্যাটাগরি নাম*" hint="সাব ক্যাটাগরি" />
    </Page>
  )
}
