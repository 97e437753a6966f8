import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import { NoDataView } from '../../../common/ui/page_states/no_data_view'
import { AccountRow } from '../parts/account_row'
import { AddAccountButton } from '../parts/add_account_button'
import { HeadListState } from './head_list_state'

const titles: Record<string, string> = {
  income: 'আয়ের খাত - ',
  expense: 'ব্যয়ের খাত - ',
  asset: 'সম্পদের খাত - ',
  liability: 'লায়াবিলিটি খাত - ',
  equity: 'ইকুইটি খাত - ',
}

export function HeadList(given: ScreenArguments<'AccountingChildList'>) {
  const state = usePageState('AccountingChildList', page => new HeadListState(page, given))
  const { heads } = state
  const rootTitle = titles[given.rootAccount]
  return (
    <Page title={rootTitle && rootTitle + given.title}>
      <LoadedView of={heads} placeholder={<ListShimmer type="category" />}>
        {found => (
          <>
            {found.length === 0 && <NoDataView message="কোনও খাত খুঁজে পাওয়া যায়নি।" />}
            {found.map(head => (
              <AccountRow
                key={head.id}
                icon={head.icon}
                name={head.name_bn}
                isLocked={!head.editable}
                onClick={() => state.edit(head)}
              />
            ))}
            {given.canCreateAccount && <AddAccountButton text="নতুন খাত যোগ করুন" onClick={state.add} />}
          </>
        )}
      </LoadedView>
    </Page>
  )
}
