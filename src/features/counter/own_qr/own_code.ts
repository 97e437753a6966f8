import type { JsonFields } from '../../../common/api/json_fields'

export type OwnCode = Partial<ReturnType<typeof readOwnCode>>
export type CodeUploadHelp = Partial<ReturnType<typeof readCodeUploadHelp>>
type AccountType = Partial<ReturnType<typeof readAccountType>>

/** Reads the QR code that customers scan to pay into the shop's own wallet. */
export const readOwnCode = (data: JsonFields) => ({
  account_type: data.object<AccountType>('account_type', readAccountType),
  image: data.text('image'),
})

/** Reads the explanations and the account types for the upload page. */
export const readCodeUploadHelp = (data: JsonFields) => ({
  description: data.text('description'),
  /** The addresses of pictures that show where the owner finds the code. */
  slider_image: data.texts('slider_image'),
  account_types: data.list('account_types', readAccountType),
})

const readAccountType = (type: JsonFields) => ({
  /** Not used by the module. The phone's copy keeps it, since the host can read the copy. */
  key: type.json.key,
  en: type.text('en'),
  bn: type.text('bn'),
})
