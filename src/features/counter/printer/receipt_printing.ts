import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { Owner } from '../../../common/host/owner'
import { withTimeLimit } from '../../../common/host/time_limit'
import {
  cachePartner,
  getCachedPartner,
  getPartnerProfile,
  type Partner,
} from '../../../common/receipts/partner'
import { printReceipt } from '../../../common/receipts/print_receipt'
import type { Receipt } from '../../../common/receipts/receipt'
import { tellNoPrinter } from '../../../common/receipts/tell_no_printer'
import { connectPrinter } from './connect_printer'
import { getLastPrinter, loadPrinterSettings } from './load_printer_settings'
import type { PrinterSettings } from './printer_settings'
import { isUsable, type SavedPrinter } from './usable_printer'

/** The milliseconds for which printing a receipt can block further taps. */
const printingTime = 10_000

/** The owners whose shop has been requested since the module started. */
const refreshedOwners = new WeakSet<Owner>()

interface ReceiptSource {
  /** Returns the receipt for the sale on the page. Undefined while the page shows no sale. */
  receipt(partner: Partner): Receipt | undefined
  /** True if the receipt is to be printed automatically. The shop's settings must allow that too. */
  printsAutomatically: boolean
}

/**
 * Prints receipts from a page that shows a sale. If the printer can't be reached, shows a message and opens
 * the printer settings. The receipt is then only printed after a tap, or if the owner has changed the
 * settings.
 */
export class ReceiptPrinting {
  /** The shop's printer. Undefined if none is saved. */
  readonly printer = signal<SavedPrinter | undefined>(undefined)
  readonly #owner = Owner.current
  #partnerRequest: Promise<Partner | undefined> | undefined
  #unreachable: SavedPrinter | undefined
  #isPrinting = false
  /** True once the receipt was printed. It is then no longer printed automatically. */
  #isPrinted = false

  constructor(
    private readonly page: Handle,
    private readonly source: ReceiptSource,
    private readonly fetchPartner = getPartnerProfile,
  ) {}

  /** Loads the printer and the shop. Call this when the page has been rendered. */
  start() {
    void this.#recallPrinter()
    void this.#readSettings()
    void this.#getPartner()
  }

  /** Prints the receipt. Opens the printer settings if there is no printer. */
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
    if (link === 'connected') await withTimeLimit(printingTime, limit => limit.wait(this.#printerConnected()))
    this.#isPrinting = false
    if (link === 'unreachable') await this.#printerDisconnected()
  }

  async #print(): Promise<void> {
    const partner = await this.#getPartner()
    const receipt = partner && this.source.receipt(partner)
    if (receipt) await printReceipt(receipt)
  }

  /**
   * Returns the shop from the phone, or requests it if the phone has no copy. Calls during a request share
   * its result. Once after each start, the copy is renewed in the background: the shop's name or number may
   * have been changed on another phone or in the host app.
   */
  #getPartner(): Promise<Partner | undefined> {
    this.#partnerRequest ??= this.#loadPartner().finally(() => {
      this.#partnerRequest = undefined
    })
    return this.#partnerRequest
  }

  async #loadPartner(): Promise<Partner | undefined> {
    try {
      const cached = await getCachedPartner()
      // This receipt must not show the name of the next owner's shop.
      this.#owner.assertSignedIn()
      const isKnown = refreshedOwners.has(this.#owner)
      refreshedOwners.add(this.#owner)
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
    await cachePartner(partner)
    return partner
  }

  /** Uses the last known printer until the settings have loaded, so that a tap before that can print. */
  async #recallPrinter() {
    const last = await getLastPrinter()
    if (last && isUsable(last)) this.printer.value ??= last
  }

  async #onSetPrinterSettings(settings: PrinterSettings) {
    this.printer.value = isUsable(settings) ? settings : undefined
    if (!isUsable(settings)) return
    const isWanted = this.source.printsAutomatically && settings.auto_printing === 1 && !this.#isPrinted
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

  /** True while the page is on top. Otherwise the receipt is still printed, but nothing is opened. */
  get #isOnShow() {
    return this.page.isOnTop
  }
}

function isSame(settings: PrinterSettings, other: PrinterSettings | undefined) {
  return settings.printer_model === other?.printer_model && settings.auto_printing === other?.auto_printing
}
