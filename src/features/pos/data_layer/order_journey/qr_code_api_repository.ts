import { acceptedWrite } from '../../../../common/data_layer/api/accepted_write'
import { ApiClientPos } from '../../../../common/data_layer/api/api_client_pos'
import { CommonAPIUrls } from '../../../../common/data_layer/api/common_api_urls'
import { JsonFields } from '../../../../common/data_layer/api/json_fields'
import { formOf } from '../../../../common/data_layer/api/request_fields'
import type { Picture } from '../../../../platform/pictures'
import { type AccountType, type QRData, readAccountType, readQRData } from './qr_data'

/** What the page for a new QR code shows and offers. */
export interface QRCodeSliderData {
  description?: string
  /** Addresses of the pictures that explain where the code is found. */
  slider_image?: string[]
  account_types?: AccountType[]
}

/** The back-end's side of the shop's own payment QR code. */
export class QRCodeApiRepository {
  /** Nothing when the shop has none. */
  async getQrCodeData(): Promise<QRData | undefined> {
    return new JsonFields(await ApiClientPos.get(qrCodeUrl())).object('data', readQRData)
  }

  /** Without an account type the request goes out empty, and the back-end keeps what it has. */
  async postQRCode(accountType: string | undefined, image: Picture): Promise<void> {
    const form = accountType === undefined ? undefined : formOf({ account_type: accountType, image })
    acceptedWrite(await ApiClientPos.post(qrCodeUrl(), undefined, form))
  }

  async getQrCodeSliderData(): Promise<QRCodeSliderData | undefined> {
    const url = `${CommonAPIUrls.baseUrl}pos/v1/slider-details-and-account-types`
    return new JsonFields(await ApiClientPos.get(url)).object('data', data => ({
      description: data.text('description'),
      slider_image: data.texts('slider_image'),
      account_types: data.list('account_types', readAccountType),
    }))
  }
}

function qrCodeUrl() {
  return `${CommonAPIUrls.baseUrl}pos/v1/qr-code`
}
