import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AccountRow } from '../parts/account_row'
import { FilteredList } from '../parts/book_filter/filtered_list'
import { SignedAmount } from '../parts/signed_amount'
import { HeadReportState } from './head_report_state'

export function HeadReport({ root = '' }: { root?: 'income' | 'expense' | '' }) {
  const { heads, filters, openLedger } = usePageState(
    'AccountExpenseReport',
    page => new HeadReportState(page, root),
  )
  return (
    <Page title="সকল খাত">
      <FilteredList
        of={heads}
        filters={filters}
        type="summary"
        nothingFound="কোনও খাত খুঁজে পাওয়া যায়নি।"
        nextWithin={500}
      >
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
      </FilteredList>
    </Page>
  )
}
