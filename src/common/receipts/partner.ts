import { accountService } from '../api/addresses'
import { throwNoData } from '../api/api_failure'
import { JsonFields } from '../api/json_fields'
import { PosClient } from '../api/pos_client'
import { AppPreference } from '../host/preferences/app_preference'
import { readCachedCopy } from '../host/preferences/read_cached_copy'

const key = 'partner_profile'

/** The shop's details, as printed at the top of its receipts. */
export type Partner = Partial<ReturnType<typeof readPartner>>

export async function getPartnerProfile(): Promise<Partner> {
  const reply = new JsonFields(await PosClient.get(accountService`v3/profile/me/partner`))
  return reply.object('data', data => data.object('partner', readPartner)) ?? throwNoData()
}

/** Returns the phone's copy, so that receipts can be printed without a network. */
export const getCachedPartner = () => readCachedCopy(key, readPartner)

export async function cachePartner(partner: Partner): Promise<void> {
  await AppPreference.setResponseJson(key, partner)
}

const readPartner = (partner: JsonFields) => ({
  id: partner.int('id'),
  name: partner.text('name'),
  sub_domain: partner.text('sub_domain'),
  mobile: partner.text('mobile'),
  address: partner.text('address'),
  is_verified: partner.int('is_verified'),
})
