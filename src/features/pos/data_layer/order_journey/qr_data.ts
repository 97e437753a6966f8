import type { JsonFields } from '../../../../common/api/json_fields'

/** The picture of the QR code with which the shop's own wallet is paid. */
export interface QRData {
  account_type?: AccountType
  image?: string
}

export interface AccountType {
  key?: string
  en?: string
  bn?: string
}

/** What the page for a new QR code shows and offers. */
export interface QRCodeSliderData {
  description?: string
  /** Addresses of the pictures that explain where the code is found. */
  slider_image?: string[]
  account_types?: AccountType[]
}

export function readQRData(data: JsonFields): QRData {
  return { account_type: data.object('account_type', readAccountType), image: data.text('image') }
}

export function readQRCodeSliderData(data: JsonFields): QRCodeSliderData {
  return {
    description: data.text('description'),
    slider_image: data.texts('slider_image'),
    account_types: data.list('account_types', readAccountType),
  }
}

function readAccountType(type: JsonFields): AccountType {
  return { key: type.text('key'), en: type.text('en'), bn: type.text('bn') }
}
