import { pos } from '../../../common/api/addresses'
import { mayHaveSucceeded, throwNoData } from '../../../common/api/api_failure'
import { formOf } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import { requireAccepted } from '../../../common/api/require_accepted'
import { AppPreference } from '../../../common/host/preferences/app_preference'
import { readCachedCopy } from '../../../common/host/preferences/read_cached_copy'
import type { Picture } from '../../../platform/pictures'
import { CachedSellSettings } from '../../settings/data/cached_sell_settings'
import { type CodeUploadHelp, type OwnCode, readCodeUploadHelp, readOwnCode } from './own_code'

const key = 'pos_qr_code_data'

/** The QR code of the shop's own wallet, of which the phone keeps a copy. */
export class OwnCodeRepository {
  /** Returns the phone's copy of the code. If there is none, requests the code and stores it. */
  async getQrCode(): Promise<OwnCode> {
    const cached = await getCachedCode()
    return (cached?.account_type ? cached : await this.renewQrCode()) ?? {}
  }

  /** Requests the code and stores it on the phone. Undefined if the shop has uploaded none. */
  async renewQrCode(): Promise<OwnCode | undefined> {
    const data = new JsonFields(await PosClient.get(pos`qr-code`)).object('data', readOwnCode)
    await cacheCode(data)
    return data
  }

  /**
   * Uploads a new code. Deletes the phone's copy of the old one even if the reply gets lost, so that the old
   * code isn't shown any more. Without an account type, the request is empty and changes nothing.
   */
  async postQRCode(accountType: string | undefined, image: Picture): Promise<void> {
    const form = accountType === undefined ? undefined : formOf({ account_type: accountType, image })
    try {
      requireAccepted(await PosClient.post(pos`qr-code`, undefined, form))
    } catch (error) {
      if (mayHaveSucceeded(error)) await cacheCode(undefined)
      throw error
    }
    await Promise.all([cacheCode(undefined), new CachedSellSettings().setHasQrCode()])
  }

  /** Requests the explanations and the account types for the upload page. */
  async getUploadHelp(): Promise<CodeUploadHelp> {
    const reply = new JsonFields(await PosClient.get(pos`slider-details-and-account-types`))
    return reply.object('data', readCodeUploadHelp) ?? throwNoData()
  }
}

export const getCachedCode = () => readCachedCopy(key, readOwnCode)

/** Stores the code on the phone. Deletes the copy if `data` is undefined. */
export async function cacheCode(data: OwnCode | undefined): Promise<void> {
  await AppPreference.setValue(key, JSON.stringify(data ?? null))
}
