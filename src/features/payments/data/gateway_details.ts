import type { JsonFields } from '../../../common/api/json_fields'

export type GatewayDetails = ReturnType<typeof readGatewayDetails>

/** One gateway as this merchant has it: before his application, while it is looked at, or in use. */
export const readGatewayDetails = (gateway: JsonFields) => ({
  banner: gateway.text('banner'),
  /** How it is used, step by step. */
  faq: gateway.texts('faq') ?? [],
  status: gateway.text('status'),
  mor_status_wise_disclaimer: gateway.text('mor_status_wise_disclaimer'),
  /** Stands in where the status has no text of its own. */
  disclaimer_message: gateway.text('disclaimer_message'),
  /** 1 is on, anything else off. Absent as long as the gateway isn't activated. */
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
  /** The merchant's account at the bank of the QR service. */
  mid: details.text('mid') ?? '',
  account_number: details.text('account_number') ?? '',
  name: details.text('name') ?? '',
  branch_name: details.text('branch_name') ?? '',
})
