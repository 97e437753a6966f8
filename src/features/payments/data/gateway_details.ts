import type { JsonFields } from '../../../common/api/json_fields'

export type GatewayDetails = ReturnType<typeof readGatewayDetails>

/** Reads a gateway with the state of the owner's application to it. */
export const readGatewayDetails = (gateway: JsonFields) => ({
  banner: gateway.text('banner'),
  /** The steps that explain how to use the gateway. */
  faq: gateway.texts('faq') ?? [],
  status: gateway.text('status'),
  mor_status_wise_disclaimer: gateway.text('mor_status_wise_disclaimer'),
  /** Shown if `mor_status_wise_disclaimer` is undefined. */
  disclaimer_message: gateway.text('disclaimer_message'),
  /** 1 if the gateway is on; any other number means off. Undefined until the gateway is activated. */
  pgw_status: gateway.int('pgw_status'),
  pgw_merchant_id: gateway.text('pgw_merchant_id'),
  how_to_use_link: gateway.text('how_to_use_link'),
  payment_service_info_link: gateway.text('payment_service_info_link'),
  details: gateway.object('details', readDetails),
})

const readDetails = (details: JsonFields) => ({
  id: details.int('id'),
  key: details.text('key') ?? '',
  name_bn: details.text('name_bn'),
  /** The merchant id at the bank of the QR service. The fields below describe the same account. */
  mid: details.text('mid') ?? '',
  account_number: details.text('account_number') ?? '',
  name: details.text('name') ?? '',
  branch_name: details.text('branch_name') ?? '',
})
