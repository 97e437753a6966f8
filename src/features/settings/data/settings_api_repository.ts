import { pos } from '../../../common/api/addresses'
import { formOf } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import { readSettings, type Settings } from './settings'

/** One change at a time: the back-end takes no two of them together. */
export type SettingsChange = { vat_percentage: string } | { sms_invoice: '0' | '1' }

/** The sell settings at the back-end. A change was accepted when any object comes back. */
export class SettingsApiRepository {
  async getPosSettings(): Promise<Settings | undefined> {
    return new JsonFields(await PosClient.get(pos`settings`)).object('settings', readSettings)
  }

  async postPosSettings(change: SettingsChange): Promise<void> {
    new JsonFields(await PosClient.post(pos`settings`, undefined, formOf(change)))
  }

  async postVatRegNumber(number: string, isShown: boolean): Promise<void> {
    const form = formOf({ vat_registration_number: number, show_vat_registration_number: Number(isShown) })
    new JsonFields(await PosClient.post(pos`vat-registration-number`, undefined, form))
  }
}
