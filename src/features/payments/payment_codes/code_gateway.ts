import type { JsonFields } from '../../../common/api/json_fields'

/** One bank or wallet that makes payment codes for the shop. */
export type CodeGateway = Partial<ReturnType<typeof readCodeGateway>>

/** The code that a gateway made for one order. */
export type PaymentCode = NonNullable<ReturnType<typeof readPaymentCode>>

/** Ends every list: the code of the shop's own wallet. */
export const ownCodeGateway: CodeGateway = {
  name_bn: 'অন্যান্য QR কোড',
  asset: 'other_qr',
  method_name: 'other_qr',
  icon: '',
}

export const readCodeGateway = (gateway: JsonFields) => ({
  name_bn: gateway.text('name_bn'),
  asset: gateway.text('asset'),
  /** What the back-end calls the gateway when a code is asked for. */
  method_name: gateway.text('method_name'),
  /** The address of its picture. */
  icon: gateway.text('icon'),
})

/** Nothing when the reply describes a code but lacks what it says to a bank's app: nobody could scan it. */
export function readPaymentCode(code: JsonFields) {
  const qr_code = code.text('qr_code')
  if (!qr_code) return undefined
  return { qr_code, qr_id: code.text('qr_id'), mtb_account_number: code.text('mtb_account_number') }
}
