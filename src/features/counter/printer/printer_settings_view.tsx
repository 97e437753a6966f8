import { useEffect } from 'preact/hooks'
import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { Button } from '../../../common/ui/buttons/button'
import { ButtonBar } from '../../../common/ui/buttons/button_bar'
import { SwitchRow } from '../../../common/ui/buttons/switch_row'
import { LoadingView } from '../../../common/ui/page_states/loading_view'
import { TryAgainView } from '../../../common/ui/page_states/try_again_view'
import './printer.css'
import { PrinterSettingsState } from './printer_settings_state'

export function PrinterSettingsView() {
  const state = usePageState('PrinterSettingsView', page => new PrinterSettingsState(page))
  useEffect(() => void state.load(), [state])
  const test = (
    <div class="printer-settings-test">
      <p>প্রিন্টার কাজ করছে কি না বুঝতে পারছেন না ?</p>
      <ButtonBar>
        <Button text="প্রিন্টার টেস্ট করুন" look="outlined" onClick={state.testPrinter} />
      </ButtonBar>
    </div>
  )
  return (
    <Page title="প্রিন্টার সেটিংস" footer={!state.isLoading.value && state.printer.value && test}>
      {state.isLoading.value ? <LoadingView /> : <Printer state={state} />}
    </Page>
  )
}

function Printer({ state }: { state: PrinterSettingsState }) {
  const printer = state.printer.value
  // The settings couldn't be loaded. If the shop had no printer, `show` would have opened another page.
  if (!printer) return <TryAgainView onRetry={state.load} />
  return (
    <div class="card-page">
      <div class="printer-settings-head">
        <h2>সংযুক্ত প্রিন্টার</h2>
        <button type="button" class="printer-settings-change" onClick={state.changePrinter}>
          <AssetImage path="assets/icons/edit.svg" width={15} color="var(--primary)" />
          পরিবর্তন করুন
        </button>
      </div>
      <div class="white-card printer-card printer-settings-device">
        <AssetImage path="assets/images/printer_icon.png" width={40} />
        <div>
          <p class="printer-settings-name">{printer.printer_name}</p>
          <p class="printer-settings-address">{printer.printer_model}</p>
        </div>
      </div>
      <div class="white-card printer-card">
        <SwitchRow
          class="printer-settings-switch"
          label="স্বয়ংক্রিয় প্রিন্টিং"
          isOn={state.isAutomatic.value}
          onToggle={state.toggleSwitch}
        />
        <p class="printer-settings-hint">প্রতি অর্ডার শেষে স্বয়ংক্রিয়ভাবে রিসিপ্ট প্রিন্ট করুন</p>
      </div>
    </div>
  )
}
