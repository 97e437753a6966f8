import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { barWithSearch } from '../../../common/ui/form/search_field'
import { NoDataView } from '../../../common/ui/page_states/no_data_view'
import type { ChartRoot } from '../data/chart_records'
import { AccountRow } from '../parts/account_row'
import { HeadTypePickerState } from './head_type_picker_state'

export function HeadTypePicker({ root }: { root: ChartRoot }) {
  const state = usePageState('ExpenseList', page => new HeadTypePickerState(page, root))
  const { search, found } = state
  return (
    <Page {...barWithSearch(search, { title: 'খাত', hint: 'সার্চ করুন' })}>
      {found.value.length === 0 && <NoDataView message="এই নামে কোন তথ্য খুঁজে পাওয়া যায়নি।" />}
      {found.value.map(type => (
        <AccountRow key={type.key} icon={type.icon} name={type.name_bn} onClick={() => state.openType(type)}>
          <AssetImage path="assets/icons/chevron_right.svg" />
        </AccountRow>
      ))}
    </Page>
  )
}
