import { openScreen } from '../../../app/open_screen'
import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { exactAmount } from '../../../common/formats/amounts'
import { shortDay } from '../../../common/formats/date_texts'
import { SearchButton } from '../../../common/ui/form/search_field'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import { EmptyView } from '../../../common/ui/page_states/empty_view'
import { PagedList } from '../../../common/ui/paged_list'
import type { Transaction } from '../data/transaction_repository'
import { TransactionListItem } from './transaction_list_item'
import { type ListedTransaction, TransactionListState } from './transaction_list_state'
import './transaction_list_view.css'

/** Lists the digital payments of customers, day by day. */
export function TransactionListView() {
  const { transactions } = usePageState('TransactionListView', page => new TransactionListState(page))
  const search = <SearchButton isSearching={false} onClick={() => openScreen('TransactionSearchView')} />
  return (
    <Page title="ডিজিটাল ট্রানজেকশন" actions={search}>
      <LoadedView of={transactions} placeholder={<ListShimmer type="transaction" count={10} />}>
        {({ items }) => (items.length === 0 ? <NoTransactions /> : <Transactions of={transactions} />)}
      </LoadedView>
    </Page>
  )
}

function NoTransactions() {
  return (
    <EmptyView image="assets/images/empty_box.png" message="লিস্টে কোন ডিজিটাল ট্রানজেকশন নেই!" subMessage="" />
  )
}

function Transactions({ of }: { of: TransactionListState['transactions'] }) {
  return (
    <PagedList of={of} nextWithin={100}>
      {transaction => (
        <>
          {transaction.isDayHead && <DayHeading {...transaction} />}
          <TransactionListItem transaction={transaction} customer={<Customer {...transaction} />} />
        </>
      )}
    </PagedList>
  )
}

/** Shows the customer's name and number, either of which may be empty. */
function Customer({ contact_name, contact_mobile }: Pick<Transaction, 'contact_name' | 'contact_mobile'>) {
  return (
    <>
      {contact_name}
      {contact_name && contact_mobile && ' -  '}
      <span class="transaction-list-view-mobile">{contact_mobile}</span>
    </>
  )
}

function DayHeading({ entry_at_timestamp, dayTotal }: ListedTransaction) {
  return (
    <h2 class="transaction-list-view-day">
      <span>{shortDay(entry_at_timestamp)}</span>
      <span>{`৳ ${exactAmount(dayTotal)}`}</span>
    </h2>
  )
}
