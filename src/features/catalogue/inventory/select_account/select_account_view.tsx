import { Page } from '../../../../app/page'
import { usePageState } from '../../../../app/use_page_state'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { PickList } from '../../parts/pick_list'
import { SelectAccountState } from './select_account_state'

/** From which cash account a purchase is paid. */
export function SelectAccount() {
  const { accounts } = usePageState('SelectAccount', page => new SelectAccountState(page))
  return (
    <Page title="অ্যাকাউন্ট">
      <LoadedView of={accounts}>
        {shown => <PickList entries={shown} nameOf={({ nameBn }) => nameBn} pictureOf={({ icon }) => icon} />}
      </LoadedView>
    </Page>
  )
}
