import { beforeEach, describe, expect, it, vi } from 'vitest'
import { Printer, type PrinterTrouble } from '../../../../sandbox/devices/printer'
import { phone } from '../../../../tests/played_phone'
import { told } from '../../../../tests/told'
import { pageStack } from '../../../app/page_stack'
import { ApiFailure } from '../../../common/api/api_failure'
import { Owner } from '../../../common/host/owner'
import { cachePartner, type Partner } from '../../../common/receipts/partner'
import type { PrinterSettings } from './printer_settings'
import { PrinterSettingsRepository } from './printer_settings_repository'
import { ReceiptPrinting } from './receipt_printing'

vi.mock('../../../common/receipts/receipt_drawing', () => {
  const dot = () => ({ width: 1, height: 1, dots: Uint8Array.of(1) })
  return { receiptDrawing: { textBlock: dot, row: dot, item: dot }, loadReceiptFonts: async () => {} }
})

let settings: PrinterSettings
let connections: number
/** The name of the shop on each receipt. */
let headings: unknown[]
const shop: Partner = { name: 'Rahim Store' }

beforeEach(() => {
  phone.printer = new Printer()
  phone.preferences.clear()
  pageStack.remove(pageStack.entries.value)
  settings = { printer_name: 'Thermal', printer_model: '66:22:B1:0C:4E:10', auto_printing: 1 }
  vi.spyOn(PrinterSettingsRepository.prototype, 'getPrinterSettings').mockImplementation(async () => settings)
  connections = 0
  headings = []
  const { connect } = phone.printer.plugin
  phone.printer.plugin.connect = printer => {
    connections += 1
    return connect(printer)
  }
})

function openSale(getPartnerProfile = async () => shop) {
  const source: ConstructorParameters<typeof ReceiptPrinting>[1] = {
    printsAutomatically: true,
    receipt: partner => {
      headings.push(partner.name)
      return {
        partner,
        products: [],
        totalAmount: 10,
        isVatApplied: false,
        discount: 0,
        paidAmount: 10,
      }
    },
  }
  const printing = new ReceiptPrinting(
    pageStack.push(() => null),
    source,
    getPartnerProfile,
  )
  printing.start()
  return printing
}

const printed = () => phone.printer.printed.length
const settingsPage = () => pageStack.entries.value.find(entry => entry.name === 'PrinterSettingsView')

describe('the receipt of a sale', () => {
  it('prints automatically when the shop has loaded, and only once if the owner taps earlier', async () => {
    let answer = (_: Partner) => {}
    const printing = openSale(
      () =>
        new Promise(resolve => {
          answer = resolve
        }),
    )
    await vi.waitFor(() => expect(connections).toBe(1))
    await new Promise(resolve => setTimeout(resolve, 150))
    expect(printed()).toBe(0)
    const tap = printing.print()
    answer(shop)
    await vi.waitFor(() => expect(printed()).toBeGreaterThan(0))
    await tap
    expect(printed()).toBe(1)
    expect(told()).toEqual([])
  })

  it.each<[PrinterTrouble, message: string, opensSettings: boolean]>([
    ['bluetooth refused', 'Bluetooth no enabled!', false],
    ['out of reach', 'Printer Disconnected', true],
    ['lost halfway', 'Printer Disconnected', false],
  ])('does not retry by itself after the trouble "%s"', async (trouble, message, opensSettings) => {
    phone.printer.trouble = trouble
    const printing = openSale()
    await vi.waitFor(() => expect(told()).toEqual([message]))
    expect(settingsPage() !== undefined).toBe(opensSettings)

    settingsPage()?.close()
    const before = { connections, printed: printed() }
    await new Promise(resolve => setTimeout(resolve, 150))
    expect({ connections, printed: printed() }).toEqual(before)

    phone.printer.trouble = 'none'
    await printing.print()
    expect(printed()).toBe(before.printed + 1)
  })

  it('prints without opening anything if the owner leaves the page before the printer is known', async () => {
    openSale()
    pageStack.back()
    await vi.waitFor(() => expect(connections).toBe(1))
    expect(pageStack.entries.value).toEqual([])
    await vi.waitFor(() => expect(printed()).toBe(1))
  })

  it('prints on the last known printer if there is no network', async () => {
    openSale()
    await vi.waitFor(() => expect(printed()).toBe(1))
    vi.mocked(PrinterSettingsRepository.prototype.getPrinterSettings).mockRejectedValueOnce(
      new ApiFailure('No Internet Found!'),
    )
    openSale()
    await vi.waitFor(() => expect(printed()).toBe(2))
  })

  it('prints after a tap before the settings have loaded, and does not print again afterwards', async () => {
    openSale()
    await vi.waitFor(() => expect(printed()).toBe(1))
    let answer = (_: PrinterSettings) => {}
    vi.mocked(PrinterSettingsRepository.prototype.getPrinterSettings).mockReturnValueOnce(
      new Promise(resolve => {
        answer = resolve
      }),
    )
    const printing = openSale()
    await vi.waitFor(() => expect(printing.printer.value).toBeDefined())
    await printing.print()
    expect(printed()).toBe(2)
    answer(settings)
    await new Promise(resolve => setTimeout(resolve, 150))
    expect([printed(), settingsPage()]).toEqual([2, undefined])
  })

  it('prints the shop’s stored name at once, and a name changed elsewhere on the next receipt', async () => {
    Owner.signOut()
    await cachePartner({ name: 'Rahim' })
    let answer = (_: Partner) => {}
    openSale(
      () =>
        new Promise(resolve => {
          answer = resolve
        }),
    )
    await vi.waitFor(() => expect(printed()).toBe(1))
    answer(shop)
    openSale()
    await vi.waitFor(() => expect(printed()).toBe(2))
    expect(headings).toEqual(['Rahim', 'Rahim Store'])
  })

  it('prints when the owner has changed the printer settings', async () => {
    settings = { ...settings, auto_printing: 0 }
    phone.printer.trouble = 'out of reach'
    const printing = openSale()
    await vi.waitFor(() => expect(printing.printer.value).toBeDefined())
    void printing.print()
    await vi.waitFor(() => expect(settingsPage()).toBeDefined())
    phone.printer.trouble = 'none'
    settings = { ...settings, auto_printing: 1 }
    settingsPage()?.close()
    await vi.waitFor(() => expect(printed()).toBe(1))
  })
})
