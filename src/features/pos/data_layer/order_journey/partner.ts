/*
 * Reads the shop's profile from parsed JSON. The field names equal the JSON keys, so a partner
 * stored as it stands can be read back by the same function.
 */
import type { JsonFields } from '../../../../common/api/json_fields'

/** The shop, as it heads its receipts. */
export interface Partner {
  id?: number
  name?: string
  sub_domain?: string
  mobile?: string
  address?: string
  is_verified?: number
}

export function readPartner(partner: JsonFields): Partner {
  return {
    id: partner.int('id'),
    name: partner.text('name'),
    sub_domain: partner.text('sub_domain'),
    mobile: partner.text('mobile'),
    address: partner.text('address'),
    is_verified: partner.int('is_verified'),
  }
}
