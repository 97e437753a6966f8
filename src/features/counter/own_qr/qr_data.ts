import type { JsonFields } from '../../../common/api/json_fields'

export type QRData = Partial<ReturnType<typeof readQRData>>
export type QRCodeSliderData = Partial<ReturnType<typeof readQRCodeSliderData>>
type AccountType = Partial<ReturnType<typeof readAccountType>>

/** The picture of the QR code with which the shop's own wallet is paid. */
export const readQRData = (data: JsonFields) => ({
  account_type: data.object<AccountType>('account_type', readAccountType),
  image: data.text('image'),
})

/** What the page for a new QR code shows and offers. */
export const readQRCodeSliderData = (data: JsonFields) => ({
  description: data.text('description'),
  /** Addresses of the pictures that explain where the code is found. */
  slider_image: data.texts('slider_image'),
  account_types: data.list('account_types', readAccountType),
})

const readAccountType = (type: JsonFields) => ({
  key: type.text('key'),
  en: type.text('en'),
  bn: type.text('bn'),
})
