import type { JsonFields } from '../../../common/api/json_fields'

export type GatewayList = Partial<ReturnType<typeof readGatewayList>>

/** A payment code that a gateway made for one order. */
export type Qr = NonNullable<ReturnType<typeof readQr>>

/** Ends every list: the code of the shop's own wallet. */
export const ownQrGateway: GatewayList = {
  name: 'otherQR',
  name_bn: 'অন্যান্য QR কোড',
  asset: 'other_qr',
  method_name: 'other_qr',
  icon: '',
}

/** One bank or wallet that makes payment codes for the shop. */
export const readGatewayList = (gateway: JsonFields) => ({
  name: gateway.text('name'),
  /** The name that is shown. */
  name_bn: gateway.text('name_bn'),
  asset: gateway.text('asset'),
  /** What the back-end calls the gateway when a code is asked for. */
  method_name: gateway.text('method_name'),
  /** The address of its picture. */
  icon: gateway.text('icon'),
})

/** Nothing when the reply describes a code but lacks what it says to a bank's app: nobody could scan it. */
export function readQr(qr: JsonFields) {
  const qr_code = qr.text('qr_code')
  if (!qr_code) return undefined
  return { qr_code, qr_id: qr.text('qr_id'), mtb_account_number: qr.text('mtb_account_number') }
}
