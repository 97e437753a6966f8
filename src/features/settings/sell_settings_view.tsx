import { Page } from '../../app/page'
import { usePageState } from '../../app/use_page_state'
import { AssetImage } from '../../assets/asset_image'
import { SwitchRow } from '../../common/ui/buttons/switch_row'
import { EditableRow, EditableText } from '../../common/ui/form/editable_row'
import { LoadedView } from '../../common/ui/loaded_view'
import './sell_settings.css'
import { SellSettingsState } from './sell_settings_state'

export function SellSettingsView() {
  const state = usePageState('PosSettingsView', page => new SellSettingsState(page))
  return (
    <Page title="বেচা-বিক্রি সেটিংস">
      <LoadedView of={state.settings}>{() => <SettingsCards state={state} />}</LoadedView>
    </Page>
  )
}

function SettingsCards({ state }: { state: SellSettingsState }) {
  const { vat, registration } = state
  return (
    <div class="card-page">
      <section class="white-card sell-settings-card">
        <SwitchRow label="কুইক সেল ভ্যাট (%)" isOn={vat.isOn.value} onToggle={state.toggleVat} />
        {vat.isOn.value && (
          <EditableRow isEditing={vat.isEditing.value} onAction={state.editVat}>
            {vat.isEditing.value ? (
              <EditableText text={vat.input} hint="ভ্যাট যোগ করুন" kind="amount" />
            ) : (
              <span>{vat.text.value ? `${vat.text.value}%` : '0'}</span>
            )}
          </EditableRow>
        )}
      </section>

      <section class="white-card sell-settings-card">
        <SwitchRow
          label="স্বয়ংক্রিয়ভাবে বিক্রয় রশিদ এসএমএস করুন"
          isOn={state.isSmsOn.value}
          onToggle={state.toggleSms}
        />
        {state.isSmsOn.value && (
          <p class="sell-settings-note">
            প্রতিটি এস এম এস - এর জন্য 30 পয়সা করে চার্জ আপনার Zavik ক্রেডিট থেকে নেয়া হবে
          </p>
        )}
      </section>

      <button
        type="button"
        class="white-card sell-settings-card link-row sell-settings-printer"
        onClick={state.openPrinterSettings}
      >
        প্রিন্টার সেটিংস
        <AssetImage path="assets/images/ic_arrow_grey.svg" />
      </button>

      <section class="white-card sell-settings-card">
        <SwitchRow
          label="ভ্যাট রেজিস্ট্রেশন নাম্বার"
          isOn={registration.isOn.value}
          onToggle={state.toggleRegistration}
        />
        {registration.isOn.value && (
          <EditableRow isEditing={registration.isEditing.value} onAction={state.editRegistration}>
            {registration.isEditing.value ? (
              <EditableText text={registration.input} hint="ভ্যাট রেজিস্ট্রেশন নাম্বার যোগ করুন" kind="paper" />
            ) : (
              <span>{registration.text.value}</span>
            )}
          </EditableRow>
        )}
      </section>
    </div>
  )
}
