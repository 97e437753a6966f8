import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { Owner } from '../../../common/host/owner'
import { withPatience } from '../../../common/host/patience'
import {
  getKeptPartner,
  getPartnerProfile,
  keepPartner,
  type Partner,
} from '../../../common/receipts/partner'
import { printReceipt } from '../../../common/receipts/print_receipt'
import type { Receipt } from '../../../common/receipts/receipt'
import { tellNoPrinter } from '../../../common/receipts/tell_no_printer'
import { connectPrinter } from './connect_printer'
import { getLastPrinter, loadPrinterSettings } from './load_printer_settings'
import type { PrinterSettings } from './printer_settings'
import { isUsable, type UsablePrinter } from './usable_printer'

/** How long a receipt keeps a second tap from printing another one. */
const printingTime = 10_000

/** Whose shop has been asked for since the module started. */
const askedFor = new WeakSet<Owner>()

interface ReceiptSource {
  /** The receipt of what the page shows; nothing while it shows nothing. */
  receipt(partner: Partner): Receipt | undefined
  /** Prints without a tap where the shop has chosen so. */
  printsByItself: boolean
}

/**
 * Printing from a page that shows a sale. A printer that can't be reached ends in a message and the printer
 * settings; after that the receipt waits for a tap, unless something has been changed there.
 */
export class ReceiptPrinting {
  /** The shop's printer; nothing while none is saved. */
  readonly printer = signal<UsablePrinter | undefined>(undefined)
  readonly #owner = Owner.current
  #partnerRequest: Promise<Partner | undefined> | undefined
  #unreachable: UsablePrinter | undefined
  #isPrinting = false
  /** By a tap or by itself: then it doesn't print by itself any more. */
  #isPrinted = false

  constructor(
    private readonly page: Handle,
    private readonly source: ReceiptSource,
    private readonly fetchPartner = getPartnerProfile,
  ) {}

  /** To be called when the page has been drawn. */
  start() {
    this.#recallPrinter()
    this.#readSettings()
    this.#getPartner()
  }

  /** The user asks for the receipt. */
  print = () => {
    const printer = this.printer.value
    return printer ? this.#connect(printer.printer_model) : this.#openSettings()
  }

  async #readSettings(): Promise<void> {
    const settings = await loadPrinterSettings()
    if (settings) await this.#onSetPrinterSettings(settings)
  }

  async #openSettings(): Promise<void> {
    await openScreen('PrinterSettingsView').result
    await this.#readSettings()
  }

  async #connect(address: string): Promise<void> {
    if (this.#isPrinting) return
    this.#isPrinting = true
    const link = await connectPrinter(address, this.#isOnShow)
    if (link === 'connected')
      await withPatience(printingTime, patience => patience.wait(this.#printerConnected()))
    this.#isPrinting = false
    if (link === 'unreachable') await this.#printerDisconnected()
  }

  async #print(): Promise<void> {
    const partner = await this.#getPartner()
    const receipt = partner && this.source.receipt(partner)
    if (receipt) await printReceipt(receipt)
  }

  /**
   * From the phone, else from the back-end. Whoever asks while a request is under way waits for that one. The shop may have
   * another name or number by now, given on another phone or at the host: the next receipts show it.
   */
  #getPartner(): Promise<Partner | undefined> {
    this.#partnerRequest ??= this.#loadPartner().finally(() => {
      this.#partnerRequest = undefined
    })
    return this.#partnerRequest
  }

  async #loadPartner(): Promise<Partner | undefined> {
    try {
      const cached = await getKeptPartner()
      // The next owner's name must not head this receipt.
      this.#owner.insist()
      const isKnown = askedFor.has(this.#owner)
      askedFor.add(this.#owner)
      if (!cached) return await this.#fetchAndKeep()
      if (!isKnown) this.#fetchAndKeep().catch(console.error)
      return cached
    } catch (error) {
      console.error(error)
      return undefined
    }
  }

  async #fetchAndKeep(): Promise<Partner> {
    const partner = await this.fetchPartner()
    await keepPartner(partner)
    return partner
  }

  /** A tap may come long before the back-end has named the printer: then that of the last sale will do. */
  async #recallPrinter() {
    const last = await getLastPrinter()
    if (last && isUsable(last)) this.printer.value ??= last
  }

  async #onSetPrinterSettings(settings: PrinterSettings) {
    this.printer.value = isUsable(settings) ? settings : undefined
    if (!isUsable(settings)) return
    const isWanted = this.source.printsByItself && settings.auto_printing === 1 && !this.#isPrinted
    if (isWanted && !isSame(settings, this.#unreachable)) await this.#connect(settings.printer_model)
  }

  async #printerConnected() {
    this.#unreachable = undefined
    this.#isPrinted = true
    await this.#print()
  }

  async #printerDisconnected() {
    tellNoPrinter()
    this.#unreachable = this.printer.value
    this.#isPrinted = false
    if (this.#isOnShow) await this.#openSettings()
  }

  /** Once the owner is elsewhere nothing opens any more, but the receipt is still printed. */
  get #isOnShow() {
    return this.page.isOnTop
  }
}

function isSame(settings: PrinterSettings, other: PrinterSettings | undefined) {
  return settings.printer_model === other?.printer_model && settings.auto_printing === other?.auto_printing
}
