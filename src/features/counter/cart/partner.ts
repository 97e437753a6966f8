import { accountService } from '../../../common/api/addresses'
import { ApiFailure } from '../../../common/api/api_failure'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import { Constants } from '../../../common/formats/constants'

/** The shop, as it heads its receipts. */
export type Partner = Partial<ReturnType<typeof readPartner>>

export async function getPartnerProfile(): Promise<Partner> {
  const reply = new JsonFields(await PosClient.get(accountService`v3/profile/me/partner`))
  const partner = reply.object('data', data => data.object('partner', readPartner))
  if (!partner) throw new ApiFailure(Constants.dataError)
  return partner
}

export const readPartner = (partner: JsonFields) => ({
  id: partner.int('id'),
  name: partner.text('name'),
  sub_domain: partner.text('sub_domain'),
  mobile: partner.text('mobile'),
  address: partner.text('address'),
  is_verified: partner.int('is_verified'),
})
