import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { barWithSearch } from '../../../common/ui/form/search_field'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import { NoDataView } from '../../../common/ui/page_states/no_data_view'
import { AccountRow } from '../parts/account_row'
import { ChartOfAccountsState } from './chart_of_accounts_state'
import './chart_of_accounts_view.css'

export function ChartOfAccounts() {
  const state = usePageState('AccountingListMain', page => new ChartOfAccountsState(page))
  return (
    <Page {...barWithSearch(state.search, { title: 'খাতের তালিকা', hint: 'সার্চ করুন' })}>
      <LoadedView of={state.chart} placeholder={<ListShimmer type="category" />}>
        {() => <Chart state={state} />}
      </LoadedView>
    </Page>
  )
}

function Chart({ state: { search, sections, openType } }: { state: ChartOfAccountsState }) {
  if (search.text.value && sections.value.length === 0) {
    return <NoDataView message="এই নামে কোন তথ্য খুঁজে পাওয়া যায়নি।" />
  }
  return sections.value.map(({ key, name_bn, found, height }) => (
    <section key={key ?? name_bn} class="chart-of-accounts" style={{ minHeight: `${height}px` }}>
      <h2>{name_bn}</h2>
      {found.map(type => (
        <AccountRow key={type.key} icon={type.icon} name={type.name_bn} onClick={() => openType(type)}>
          <AssetImage path="assets/icons/chevron_right.svg" />
        </AccountRow>
      ))}
    </section>
  ))
}
