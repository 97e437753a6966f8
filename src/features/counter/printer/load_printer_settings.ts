import { OwnerHasLeft } from '../../../common/api/api_failure'
import type { PrinterData } from '../../../common/receipts/printer_data'
import { PrinterSettingsRepository } from '../../../common/receipts/printer_settings_repository'
import { PosPreferenceRepository } from '../cart/pos_preference_repository'

/** From the back-end, else as it last told them: without a network the shop has its printer too. */
export async function loadPrinterSettings(): Promise<PrinterData | undefined> {
  const preferences = new PosPreferenceRepository()
  try {
    const settings = await new PrinterSettingsRepository().getPrinterSettings()
    await preferences.setPrinterData(settings)
    return settings
  } catch (error) {
    console.error(error)
    return error instanceof OwnerHasLeft ? undefined : preferences.getPrinterData()
  }
}
