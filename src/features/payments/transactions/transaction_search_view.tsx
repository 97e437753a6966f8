import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { SearchButton, SearchField } from '../../../common/ui/form/search_field'
import { splitAtMatches } from '../../../common/ui/highlighted_text'
import { LoadedView } from '../../../common/ui/loaded_view'
import { NoDataView } from '../../../common/ui/page_states/no_data_view'
import { PagedList } from '../../../common/ui/paged_list'
import { ProgressCircle } from '../../../common/ui/progress_circle'
import { TransactionListItem } from './transaction_list_item'
import { TransactionSearchState } from './transaction_search_state'
import './transaction_search_view.css'

/** Searches digital transactions while the owner types. */
export function TransactionSearchView() {
  const state = usePageState('TransactionSearchView', page => new TransactionSearchState(page))
  return (
    <Page
      title={<SearchField text={state.text.value} hint="সার্চ করুন (নাম/ফোন লিখুন)" onInput={state.type} />}
      actions={
        state.isSearching.value ? (
          <span class="transaction-search-view-progress">
            <ProgressCircle size={20} />
          </span>
        ) : (
          <SearchButton isSearching onClick={state.clear} />
        )
      }
    >
      {state.query.value && state.searches.value > 0 && (
        <LoadedView of={state.found} placeholder={null}>
          {() => <Found state={state} />}
        </LoadedView>
      )}
    </Page>
  )
}

function Found({ state: { found, query, isSearching } }: { state: TransactionSearchState }) {
  if (found.items.length === 0) {
    // During a search, the empty result still belongs to the previous text.
    return isSearching.value ? null : <NoDataView message="এই নামে কোন তথ্য খুঁজে পাওয়া যায়নি।" />
  }
  return (
    <PagedList of={found}>
      {transaction => (
        <TransactionListItem
          transaction={transaction}
          customer={
            <MarkedLine
              text={[transaction.contact_name, transaction.contact_mobile].filter(Boolean).join(' : ')}
              query={query.value}
            />
          }
        />
      )}
    </PagedList>
  )
}

/** Marks the matches. The text after the last match is dark, all other text is grey. */
function MarkedLine({ text, query }: { text: string; query: string }) {
  const parts = splitAtMatches(text, query)
  return (
    <span class="transaction-search-view-line">
      {parts.map((part, index) => {
        if (index % 2 === 1) return <mark key={index}>{part}</mark>
        return index > 0 && index === parts.length - 1 ? <b key={index}>{part}</b> : part
      })}
    </span>
  )
}
