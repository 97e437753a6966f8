import { Page } from '../../../../app/page'
import type { ScreenArguments } from '../../../../app/screens'
import { usePageState } from '../../../../app/use_page_state'
import { PageButton } from '../../../../common/ui/buttons/page_button'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { GroupNameAndPicture } from '../../product_groups/group_name_and_picture'
import { CollectionFormState } from './collection_form_state'
import { CollectionProductList } from './collection_product_list'

export function CollectionDetailsView({ collectionId }: ScreenArguments<'CollectionDetailsView'>) {
  const state = usePageState('CollectionDetailsView', page => new CollectionFormState(page, collectionId))
  const update = <PageButton label="আপডেট করুন" onClick={state.save} />
  return (
    <Page title="কালেকশনের বিস্তারিত" footer={state.detail.value.value && update}>
      <LoadedView of={state.detail}>
        {detail => (
          <>
            <GroupNameAndPicture entry={state.groupForm} label="কালেকশন নাম *" saved={detail} />
            <CollectionProductList state={state} isCounted />
          </>
        )}
      </LoadedView>
    </Page>
  )
}
