import { PrinterPanel } from '../devices/printer_panel'
import type { Host } from './host'

/** What stands beside the phone on a wide screen. */
export function DeskPanels({ host }: { host: Host }) {
  return (
    <aside class="panels">
      <label class="switch">
        <input
          type="checkbox"
          checked={host.online}
          onChange={event => {
            host.online = event.currentTarget.checked
          }}
        />
        Online
      </label>
      <PrinterPanel printer={host.devices.printer} />
    </aside>
  )
}
