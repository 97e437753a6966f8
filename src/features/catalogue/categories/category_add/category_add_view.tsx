import { Page } from '../../../../app/page'
import { usePageState } from '../../../../app/use_page_state'
import { PageButton } from '../../../../common/ui/buttons/page_button'
import { AddMembers, GroupMembers, NewGroupMember } from '../../product_groups/group_members'
import { GroupNameAndPicture } from '../../product_groups/group_name_and_picture'
import { CategoryAddState } from './category_add_state'

export function CategoryAddView() {
  const state = usePageState('CategoryAddView', page => new CategoryAddState(page))
  const subCategories = state.subCategories.value
  return (
    <Page title="নতুন ক্যাটাগরি" footer={<PageButton label="সেভ করুন" onClick={state.save} />}>
      <GroupNameAndPicture entry={state.groupForm} label="ক্যাটাগরি নাম *" hint="ক্যাটাগরি নাম লিখুন" />
      {subCategories.length > 0 && (
        <GroupMembers title="সাব ক্যাটাগরি সমূহ">
          {subCategories.map(({ name, thumb }, index) => (
            <NewGroupMember key={index} name={name} file={thumb} />
          ))}
        </GroupMembers>
      )}
      <AddMembers text="নতুন সাব ক্যাটাগরি যোগ করুন" onClick={state.addSubCategory} />
    </Page>
  )
}
