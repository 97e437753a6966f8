import type { JsonFields } from '../../../../common/data_layer/api/json_fields'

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

export function readQRData(data: JsonFields): QRData {
  return { account_type: data.object('account_type', readAccountType), image: data.text('image') }
}

export function readAccountType(type: JsonFields): AccountType {
  return { key: type.text('key'), en: type.text('en'), bn: type.text('bn') }
}
