import { OwnerSignedOut } from '../../../common/api/api_failure'
import { AppPreference } from '../../../common/host/preferences/app_preference'
import { readCachedCopy } from '../../../common/host/preferences/read_cached_copy'
import { type PrinterSettings, readPrinterSettings } from './printer_settings'
import { PrinterSettingsRepository } from './printer_settings_repository'

const key = 'pos_printer'

/** Requests the printer settings. If that fails, for example without a network, returns the last ones. */
export async function loadPrinterSettings(): Promise<PrinterSettings | undefined> {
  try {
    const settings = await new PrinterSettingsRepository().getPrinterSettings()
    await AppPreference.setResponseJson(key, { ...settings, training_video: undefined })
    return settings
  } catch (error) {
    console.error(error)
    return error instanceof OwnerSignedOut ? undefined : getLastPrinter()
  }
}

/** Returns the phone's copy of the printer settings. */
export const getLastPrinter = () => readCachedCopy(key, readPrinterSettings)
