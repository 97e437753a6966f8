import { Page } from '../../../../app/page'
import { usePageState } from '../../../../app/use_page_state'
import { PageButton } from '../../../../common/ui/buttons/page_button'
import { GroupNameAndPicture } from '../../product_groups/group_name_and_picture'
import { CollectionFormState } from './collection_form_state'
import { CollectionProductList } from './collection_product_list'

export function CollectionCreateView() {
  const state = usePageState('CollectionCreateView', page => new CollectionFormState(page))
  return (
    <Page title="নতুন কালেকশন" footer={<PageButton label="সেভ করুন" onClick={state.save} />}>
      <GroupNameAndPicture entry={state.groupForm} label="কালেকশন নাম *" hint="কালেকশন নাম লিখুন" />
      <CollectionProductList state={state} isCounted={state.products.value.length > 0} />
    </Page>
  )
}
