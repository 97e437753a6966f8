import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { SwitchRow } from '../../../common/ui/buttons/switch_row'
import { EditableRow, EditableText } from '../../../common/ui/form/editable_row'
import { LoadedView } from '../../../common/ui/loaded_view'
import { DeliverySettingsState } from './delivery_settings_state'
import './delivery_settings_view.css'

export function DeliverySettingsView() {
  const state = usePageState('DeliverySettingsView', page => new DeliverySettingsState(page))
  return (
    <Page title="ডেলিভারি সেটিংস">
      <LoadedView of={state.settings}>
        {({ vendor, delivery_charge }) => (
          <div class="card-page">
            <section class="white-card delivery-settings-card">
              <SwitchRow
                label="নিজস্ব ডেলিভারি"
                isOn={state.isOwnDelivery.value}
                onToggle={state.toggleOwnDelivery}
              />
              <EditableRow isEditing={state.isChargeEditing.value} onAction={state.editCharge}>
                {state.isChargeEditing.value ? (
                  <EditableText text={state.chargeInput} hint="ডেলিভারি চার্জ" kind="amount" most={5} />
                ) : (
                  <span class="delivery-settings-charge">{delivery_charge} টাকা</span>
                )}
              </EditableRow>
            </section>

            <section class="white-card delivery-settings-card delivery-settings-courier">
              <AssetImage path="assets/images/pos/paper_fly_logo.png" width={32} />
              <SwitchRow
                label={vendor.bn ?? ''}
                isOn={!state.isOwnDelivery.value}
                onToggle={state.toggleCourier}
              />
            </section>

            <button type="button" class="delivery-settings-charges" onClick={state.openCharges}>
              {'পেপারফ্লাই বর্তমান চার্জ দেখুন '}
              <AssetImage path="assets/images/icon_arrow_go_right_ward.svg" />
            </button>
          </div>
        )}
      </LoadedView>
    </Page>
  )
}
