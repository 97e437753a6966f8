import type { ScreenArguments } from '../../../../app/screens'
import { usePageState } from '../../../../app/use_page_state'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { EmptyView } from '../../../../common/ui/page_states/empty_view'
import { GroupList } from '../../product_groups/group_list'
import { CategoryListState } from './category_list_state'

export function CategoryListView({ source }: ScreenArguments<'CategoryListView'>) {
  const state = usePageState('CategoryListView', page => new CategoryListState(page, source))
  return (
    <LoadedView of={state.categories}>
      {({ records }) =>
        records.length === 0 ? <NoCategory /> : <GroupList groups={records} onTap={state.openDetails} />
      }
    </LoadedView>
  )
}

function NoCategory() {
  return (
    <EmptyView
      image="assets/images/empty_box.png"
      message="No Category Yet"
      subMessage="এখন পর্যন্ত বিক্রির খাতা দিয়ে কোন কিছু বিক্রি করা হয় নি।"
    />
  )
}
