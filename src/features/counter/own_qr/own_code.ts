import type { JsonFields } from '../../../common/api/json_fields'

export type OwnCode = Partial<ReturnType<typeof readOwnCode>>
export type CodeUploadHelp = Partial<ReturnType<typeof readCodeUploadHelp>>
type AccountType = Partial<ReturnType<typeof readAccountType>>

/** The picture of the QR code with which the shop's own wallet is paid. */
export const readOwnCode = (data: JsonFields) => ({
  account_type: data.object<AccountType>('account_type', readAccountType),
  image: data.text('image'),
})

/** What the page for a new QR code shows and offers. */
export const readCodeUploadHelp = (data: JsonFields) => ({
  description: data.text('description'),
  /** Addresses of the pictures that explain where the code is found. */
  slider_image: data.texts('slider_image'),
  account_types: data.list('account_types', readAccountType),
})

const readAccountType = (type: JsonFields) => ({
  /** The module doesn't read it. It stays in the kept copy as it came, because the host can read that too. */
  key: type.json.key,
  en: type.text('en'),
  bn: type.text('bn'),
})
