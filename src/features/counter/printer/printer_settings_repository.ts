import { pos } from '../../../common/api/addresses'
import { throwNoData } from '../../../common/api/api_failure'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import { requireAccepted } from '../../../common/api/require_accepted'
import { type PrinterSettings, readPrinterSettings } from './printer_settings'

export class PrinterSettingsRepository {
  async getPrinterSettings(): Promise<PrinterSettings> {
    const reply = new JsonFields(await PosClient.get(pos`settings/printer`))
    return reply.object('data', readPrinterSettings) ?? throwNoData()
  }

  /** Saves the settings, which are sent in the URL. Throws if that fails. */
  async savePrinterSettings(name?: string, model?: string, autoPrinting?: '0' | '1'): Promise<void> {
    const settings = { printer_name: name, printer_model: model, auto_printing: autoPrinting }
    requireAccepted(await PosClient.post(pos`settings`, settings))
  }
}
