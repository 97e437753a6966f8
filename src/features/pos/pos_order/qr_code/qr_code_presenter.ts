import { ApiFailure } from '../../../../common/api/api_failure'
import { Constants } from '../../../../common/formats/constants'
import type { Picture } from '../../../../platform/pictures'
import { PosOrderApiRepository } from '../../data_layer/order_journey/pos_order_api_repository'
import { PosPreferenceRepository } from '../../data_layer/order_journey/pos_preference_repository'
import type { QRCodeSliderData, QRData } from '../../data_layer/order_journey/qr_data'
import { SettingsPreferenceRepository } from '../../data_layer/settings/settings_preference_repository'

export class QRCodePresenter {
  readonly #repository = new PosOrderApiRepository()

  /** Asks the back-end, and keeps the answer on the phone. */
  async getQrCode(): Promise<QRData | undefined> {
    const data = await this.#repository.getQrCodeData()
    await PosPreferenceRepository.setQRCodeData(data)
    return data
  }

  /** From now on the old code must not be shown, even when the new one can't be read back. */
  async postQRCode(accountType: string | undefined, image: Picture): Promise<void> {
    await this.#repository.postQRCode(accountType, image)
    await PosPreferenceRepository.setQRCodeData(undefined)
    await new SettingsPreferenceRepository().setHasQrCode()
  }

  async getQrCodeSliderData(): Promise<QRCodeSliderData> {
    const data = await this.#repository.getQrCodeSliderData()
    if (!data) throw new ApiFailure(Constants.dataError)
    return data
  }
}
