import { PrintedPaperView } from './printed_paper'
import { type Printer, type PrinterTrouble, printerTroubles } from './printer'

/** Shows a choice of printer faults and the printed receipts, newest first. */
export function PrinterPanel({ printer }: { printer: Printer }) {
  return (
    <section class="panel settings" aria-label="Receipt printer">
      <h2>Receipt printer</h2>
      <label>
        <span>Trouble</span>
        <select
          value={printer.trouble}
          onChange={event => {
            printer.trouble = event.currentTarget.value as PrinterTrouble
          }}
        >
          {printerTroubles.map(trouble => (
            <option key={trouble}>{trouble}</option>
          ))}
        </select>
      </label>
      <label class="switch">
        <input
          type="checkbox"
          checked={printer.isTerminal}
          onChange={event => {
            printer.isTerminal = event.currentTarget.checked
          }}
        />
        The phone is a sales terminal with a printer of its own
      </label>
      <div class="printed-papers">
        {printer.printed.map((paper, index) => <PrintedPaperView key={index} paper={paper} />).reverse()}
      </div>
    </section>
  )
}
