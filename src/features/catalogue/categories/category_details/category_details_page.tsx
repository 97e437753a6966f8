import { Page } from '../../../../app/page'
import type { ScreenArguments } from '../../../../app/screens'
import { usePageState } from '../../../../app/use_page_state'
import { AssetImage } from '../../../../assets/asset_image'
import { shortAmountBn } from '../../../../common/formats/amounts'
import { PageButton } from '../../../../common/ui/buttons/page_button'
import { AddMembers, GroupMember, GroupMembers } from '../../product_groups/group_members'
import { GroupNameAndPicture } from '../../product_groups/group_name_and_picture'
import './category_details_page.css'
import { CategoryDetailsState } from './category_details_state'

export function CategoryDetailsPage({ category }: ScreenArguments<'CategoryDetailsPage'>) {
  const state = usePageState('CategoryDetailsPage', page => new CategoryDetailsState(page, category))
  const { change } = state
  const update = <PageButton label="আপডেট করুন" enabled={change.isAllowed} onClick={state.update} />
  return (
    <Page title="ক্যাটেগরির বিস্তারিত" footer={update}>
      <GroupNameAndPicture entry={change} label="ক্যাটাগরি নাম *" saved={category} />
      <button type="button" class="category-details-page-products" onClick={state.openProducts}>
        <span>মোট: {shortAmountBn(Math.max(0, state.productCount.value ?? 0))} টি পণ্য</span>
        <AssetImage path="assets/icons/chevron_right.svg" />
      </button>
      <SubCategoryRows state={state} />
    </Page>
  )
}

function SubCategoryRows({ state }: { state: CategoryDetailsState }) {
  return (
    <>
      <GroupMembers title="সাব ক্যাটাগরি সমূহ">
        {state.subCategories.value.map(subCategory => (
          <GroupMember
            key={subCategory.id}
            name={subCategory.name}
            url={subCategory.thumb}
            hasArrow
            onTap={() => state.openSubCategory(subCategory)}
          />
        ))}
      </GroupMembers>
      <AddMembers text="নতুন সাব ক্যাটাগরি যোগ করুন" onClick={state.addSubCategory} />
    </>
  )
}
