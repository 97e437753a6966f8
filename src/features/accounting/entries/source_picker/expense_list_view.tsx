import { Page } from '../../../../app/page'
import { usePageState } from '../../../../app/use_page_state'
import { AssetImage } from '../../../../assets/asset_image'
import { ColorUtils } from '../../../../common/ui/colors'
import { SearchButton, SearchField } from '../../../../common/ui/form/search_field'
import type { ExpenseListData } from '../../data/account_type_records'
import { AccountRow } from '../../parts/account_row'
import { ExpenseListState } from './expense_list_state'

export function ExpenseList({ root }: { root: ExpenseListData }) {
  const state = usePageState('ExpenseList', page => new ExpenseListState(page, root))
  const { search, found } = state
  const isSearching = search.value !== undefined
  return (
    <Page
      title={
        isSearching ? (
          <SearchField
            text={search.value ?? ''}
            hint="সার্চ করুন"
            onInput={text => {
              search.value = text
            }}
          />
        ) : (
          'খাত'
        )
      }
      actions={<SearchButton isSearching={isSearching} onClick={state.toggleSearch} />}
    >
      {found.value.map(type => (
        <AccountRow key={type.key} icon={type.icon} name={type.name_bn} onClick={() => state.openType(type)}>
          <AssetImage path="assets/icons/chevron_right.svg" color={ColorUtils.grey3} />
        </AccountRow>
      ))}
    </Page>
  )
}
