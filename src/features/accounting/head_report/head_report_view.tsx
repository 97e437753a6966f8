import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import { NoDataView } from '../../../common/ui/page_states/no_data_view'
import { PagedList } from '../../../common/ui/paged_list'
import { AccountRow } from '../parts/account_row'
import { BookFilterBar } from '../parts/book_filter/book_filter_bar'
import { SignedAmount } from '../parts/signed_amount'
import { HeadReportState } from './head_report_state'
import './head_report_view.css'

export function HeadReport({ root = '' }: { root?: 'income' | 'expense' | '' }) {
  const state = usePageState('AccountExpenseReport', page => new HeadReportState(page, root))
  const { heads, filters, openLedger } = state
  return (
    <Page title="সকল খাত">
      <div class="head-report">
        <BookFilterBar filters={filters} />
        <LoadedView of={heads} placeholder={<ListShimmer type="summary" count={10} />}>
          {({ items }) =>
            items.length === 0 ? (
              <NoDataView message="কোনও খাত খুঁজে পাওয়া যায়নি।" />
            ) : (
              <PagedList of={heads} nextWithin={500}>
                {head => (
                  <AccountRow
                    icon={head.icon}
                    name={head.name_bn}
                    placeholder="assets/images/dummy_list_icon.png"
                    onClick={() => openLedger(head)}
                  >
                    <SignedAmount {...head} />
                  </AccountRow>
                )}
              </PagedList>
            )
          }
        </LoadedView>
      </div>
    </Page>
  )
}
