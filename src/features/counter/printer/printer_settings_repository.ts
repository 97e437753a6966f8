import { pos } from '../../../common/api/addresses'
import { throwNoData } from '../../../common/api/api_failure'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import { requireAccepted } from '../../../common/api/require_accepted'
import { type PrinterSettings, readPrinterSettings } from './printer_settings'

/** Resolves when the last change has ended. */
let lastChange: Promise<unknown> = Promise.resolve()

export class PrinterSettingsRepository {
  /** Waits for a change that is being sent. On a slow line, this request could otherwise arrive before it. */
  async getPrinterSettings(): Promise<PrinterSettings> {
    await lastChange
    const reply = new JsonFields(await PosClient.get(pos`settings/printer`))
    return reply.object('data', readPrinterSettings) ?? throwNoData()
  }

  /** Saves the settings, which are sent in the URL. Throws if that fails. */
  async savePrinterSettings(name?: string, model?: string, autoPrinting?: '0' | '1'): Promise<void> {
    const settings = { printer_name: name, printer_model: model, auto_printing: autoPrinting }
    const change = PosClient.post(pos`settings`, settings)
    lastChange = change.catch(() => undefined)
    requireAccepted(await change)
  }
}
