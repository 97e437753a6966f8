import type { JsonFields } from '../../../common/api/json_fields'

export type Partner = Partial<ReturnType<typeof readPartner>>

/** The shop, as it heads its receipts. */
export const readPartner = (partner: JsonFields) => ({
  id: partner.int('id'),
  name: partner.text('name'),
  sub_domain: partner.text('sub_domain'),
  mobile: partner.text('mobile'),
  address: partner.text('address'),
  is_verified: partner.int('is_verified'),
})
