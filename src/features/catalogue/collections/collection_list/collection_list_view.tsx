import { usePageState } from '../../../../app/use_page_state'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { EmptyView } from '../../../../common/ui/page_states/empty_view'
import { GroupList } from '../../product_groups/group_list'
import { CollectionListState } from './collection_list_state'

export function CollectionListView() {
  const state = usePageState('CollectionListView', () => new CollectionListState())
  return (
    <LoadedView of={state.collections}>
      {collections =>
        collections.length === 0 ? (
          <NoCollection />
        ) : (
          <GroupList groups={collections} onTap={state.openDetails} />
        )
      }
    </LoadedView>
  )
}

function NoCollection() {
  return (
    <EmptyView
      image="assets/images/empty_box.png"
      message="কোন কালেকশন তৈরি করা নেই!"
      subMessage="প্রয়োজনীয় তথ্য দিয়ে কালেকশন তৈরি করুন।"
    />
  )
}
