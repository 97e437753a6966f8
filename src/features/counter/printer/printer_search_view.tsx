import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { PageButton } from '../../../common/ui/buttons/page_button'
import type { BluetoothDevice } from './bluetooth_device'
import './printer.css'
import { PrinterSearchState } from './printer_search_state'

export function PrinterSearchView() {
  const state = usePageState('PrinterSearchView', page => new PrinterSearchState(page))
  const devices = state.devices.value
  const button = (
    <PageButton label="প্রিন্টার যুক্ত করুন" enabled={state.selected.value !== undefined} onClick={state.save} />
  )
  return (
    <Page title="প্রিন্টার কানেক্ট করুন" footer={devices && button}>
      {devices ? <DeviceList devices={devices} state={state} /> : <Searching />}
    </Page>
  )
}

function Searching() {
  return (
    <div class="printer-searching" role="status">
      <AssetImage path="assets/images/printer_icon.png" width={100} />
      <p>প্রিন্টার সার্চ করা হচ্ছে</p>
      <div class="printer-searching-bar" />
    </div>
  )
}

function DeviceList({ devices, state }: { devices: BluetoothDevice[]; state: PrinterSearchState }) {
  return (
    <div class="printer-devices">
      <h2>সংযুক্ত ডিভাইস সমূহ</h2>
      {devices.map(device => {
        const isSelected = device === state.selected.value
        return (
          <button
            key={device.address}
            type="button"
            aria-pressed={isSelected}
            onClick={() => state.select(device)}
          >
            {device.name}
            {isSelected && <AssetImage path="assets/icons/check.svg" color="var(--primary)" />}
          </button>
        )
      })}
    </div>
  )
}
