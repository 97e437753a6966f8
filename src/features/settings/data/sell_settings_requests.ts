import { pos } from '../../../common/api/addresses'
import { formOf } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import { requireAccepted } from '../../../common/api/require_accepted'
import { readSellSettings, type SellSettings } from './sell_settings'

/** A change of one setting. The back-end doesn't accept two settings in one request. */
export type SellSettingsChange = { vat_percentage: string } | { sms_invoice: '0' | '1' }

export class SellSettingsRequests {
  async getSettings(): Promise<SellSettings | undefined> {
    return new JsonFields(await PosClient.get(pos`settings`)).object('settings', readSellSettings)
  }

  async postChange(change: SellSettingsChange): Promise<void> {
    requireAccepted(await PosClient.post(pos`settings`, undefined, formOf(change)))
  }

  async postRegistration(number: string, isShown: boolean): Promise<void> {
    const form = formOf({ vat_registration_number: number, show_vat_registration_number: Number(isShown) })
    requireAccepted(await PosClient.post(pos`vat-registration-number`, undefined, form))
  }
}
