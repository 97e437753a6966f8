import { useState } from 'preact/hooks'
import { type Line, lines } from '../devices/network'
import { PrinterPanel } from '../devices/printer_panel'
import { AnswerSettings } from './answer_settings'
import type { Host } from './host'
import { IdentityPanel } from './identity_panel'
import { MessageLog, RequestLog } from './logs'
import { Received } from './received'

/** Shows the panels beside the phone. */
export function DeskPanels({ host }: { host: Host }) {
  return (
    <aside class="panels">
      <header class="panels-head">
        <h1>Ledgrin business module</h1>
        <label class="switch">
          Network
          <select
            value={host.line}
            onChange={event => {
              host.line = event.currentTarget.value as Line
            }}
          >
            {lines.map(line => (
              <option key={line}>{line}</option>
            ))}
          </select>
        </label>
        <FreshStart host={host} />
      </header>
      <div class="column">
        <PrinterPanel printer={host.devices.printer} />
        <AnswerSettings host={host} />
        <IdentityPanel host={host} />
        <Received host={host} />
      </div>
      <MessageLog host={host} />
      <RequestLog host={host} />
    </aside>
  )
}

const shopSizes = {
  'Small shop': {},
  '1,000 products': { products: 1000 },
  '10,000 products': { products: 10000 },
}

/** Shows a button that gives the back-end a new shop and deletes the module's data on the phone. */
function FreshStart({ host }: { host: Host }) {
  const [size, setSize] = useState<keyof typeof shopSizes>('Small shop')
  const [hasPrinter, setHasPrinter] = useState(true)
  return (
    <span class="fresh-start">
      <select
        aria-label="Size of the shop"
        value={size}
        onChange={event => setSize(event.currentTarget.value as typeof size)}
      >
        {Object.keys(shopSizes).map(name => (
          <option key={name}>{name}</option>
        ))}
      </select>
      <label class="switch">
        <input
          type="checkbox"
          checked={hasPrinter}
          onChange={event => setHasPrinter(event.currentTarget.checked)}
        />
        with a printer
      </label>
      <button type="button" onClick={() => startAfresh(host, { ...shopSizes[size], hasPrinter })}>
        Start afresh
      </button>
    </span>
  )
}

async function startAfresh(host: Host, shop: object) {
  host.leave()
  await fetch('/control/reset', { method: 'POST', body: JSON.stringify(shop) })
  localStorage.clear()
  for (const { name } of await indexedDB.databases()) if (name) indexedDB.deleteDatabase(name)
  location.reload()
}
