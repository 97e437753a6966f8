import { OwnerHasLeft } from '../../../common/api/api_failure'
import { AppPreference } from '../../../common/host/preferences/app_preference'
import { readKeptCopy } from '../../../common/host/preferences/read_kept_copy'
import { type PrinterSettings, readPrinterSettings } from './printer_settings'
import { PrinterSettingsRepository } from './printer_settings_repository'

const key = 'pos_printer'

/** From the back-end, else as it last told them: without a network the shop has its printer too. */
export async function loadPrinterSettings(): Promise<PrinterSettings | undefined> {
  try {
    const settings = await new PrinterSettingsRepository().getPrinterSettings()
    await AppPreference.setResponseJson(key, { ...settings, training_video: undefined })
    return settings
  } catch (error) {
    console.error(error)
    return error instanceof OwnerHasLeft ? undefined : getLastPrinter()
  }
}

/** As the back-end last told them. */
export const getLastPrinter = () => readKeptCopy(key, readPrinterSettings)
