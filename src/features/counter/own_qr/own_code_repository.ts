import { acceptedWrite } from '../../../common/api/accepted_write'
import { pos } from '../../../common/api/addresses'
import { mayBeMade, noData } from '../../../common/api/api_failure'
import { formOf } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import { AppPreference } from '../../../common/host/preferences/app_preference'
import { readKeptCopy } from '../../../common/host/preferences/read_kept_copy'
import type { Picture } from '../../../platform/pictures'
import { KeptSellSettings } from '../../settings/data/kept_sell_settings'
import { type CodeUploadHelp, type OwnCode, readCodeUploadHelp, readOwnCode } from './own_code'

const key = 'pos_qr_code_data'

/** The QR code of the shop's own wallet, at the back-end and as the phone keeps it. */
export class OwnCodeRepository {
  /** The kept code, else the one at the back-end, which is kept from then on. */
  async getQrCode(): Promise<OwnCode> {
    const kept = await getKeptCode()
    return (kept?.account_type ? kept : await this.renewQrCode()) ?? {}
  }

  /** Nothing when the shop has uploaded none. */
  async renewQrCode(): Promise<OwnCode | undefined> {
    const data = new JsonFields(await PosClient.get(pos`qr-code`)).object('data', readOwnCode)
    await keepCode(data)
    return data
  }

  /**
   * From then on the old code must not be shown, even when the answer gets lost or the new one can't be read back.
   * Without an account type the request goes out empty, and the back-end keeps what it has.
   */
  async postQRCode(accountType: string | undefined, image: Picture): Promise<void> {
    const form = accountType === undefined ? undefined : formOf({ account_type: accountType, image })
    try {
      acceptedWrite(await PosClient.post(pos`qr-code`, undefined, form))
    } catch (error) {
      if (mayBeMade(error)) await keepCode(undefined)
      throw error
    }
    await Promise.all([keepCode(undefined), new KeptSellSettings().setHasQrCode()])
  }

  /** What the page for a new code explains and offers. */
  async getUploadHelp(): Promise<CodeUploadHelp> {
    const reply = new JsonFields(await PosClient.get(pos`slider-details-and-account-types`))
    return reply.object('data', readCodeUploadHelp) ?? noData()
  }
}

export const getKeptCode = () => readKeptCopy(key, readOwnCode)

/** Without data, the copy is forgotten. */
export async function keepCode(data: OwnCode | undefined): Promise<void> {
  await AppPreference.setValue(key, JSON.stringify(data ?? null))
}
