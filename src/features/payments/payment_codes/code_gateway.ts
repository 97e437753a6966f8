import type { JsonFields } from '../../../common/api/json_fields'

/** A bank or wallet that makes payment codes for the shop. */
export type CodeGateway = Partial<ReturnType<typeof readCodeGateway>>

/** The code that a gateway has made for one order. */
export type PaymentCode = NonNullable<ReturnType<typeof readPaymentCode>>

/** The code of the shop's own wallet, which is the last entry of every list of gateways. */
export const ownCodeGateway: CodeGateway = {
  name_bn: 'অন্যান্য QR কোড',
  asset: 'other_qr',
  method_name: 'other_qr',
  icon: '',
}

export const readCodeGateway = (gateway: JsonFields) => ({
  name_bn: gateway.text('name_bn'),
  asset: gateway.text('asset'),
  /** The gateway's name in the request for a code. */
  method_name: gateway.text('method_name'),
  /** The address of the gateway's picture. */
  icon: gateway.text('icon'),
})

/** Returns undefined if the code lacks the text for the bank's app, since it couldn't be scanned. */
export function readPaymentCode(code: JsonFields) {
  const qr_code = code.text('qr_code')
  if (!qr_code) return undefined
  return { qr_code, qr_id: code.text('qr_id'), mtb_account_number: code.text('mtb_account_number') }
}
