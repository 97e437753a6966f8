import { Page } from '../../../../app/page'
import { usePageState } from '../../../../app/use_page_state'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { PickList } from '../../parts/pick_list'
import { SelectAccountState } from './select_account_state'

/** Lets the owner choose the cash account that pays for a purchase. */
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
