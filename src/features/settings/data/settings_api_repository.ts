import { pos } from '../../../common/api/addresses'
import { ApiClientPos } from '../../../common/api/api_client_pos'
import { JsonFields } from '../../../common/api/json_fields'
import { formOf } from '../../../common/api/request_fields'
import { readSettings, type Settings } from './settings'

/** One change at a time: the back-end takes no two of them together. */
export type SettingsChange = { vat_percentage: string } | { sms_invoice: '0' | '1' }

/** The sell settings at the back-end. A change was accepted when any object comes back. */
export class SettingsApiRepository {
  async getPosSettings(): Promise<Settings | undefined> {
    return new JsonFields(await ApiClientPos.get(pos`settings`)).object('settings', readSettings)
  }

  async postPosSettings(change: SettingsChange): Promise<void> {
    new JsonFields(await ApiClientPos.post(pos`settings`, undefined, formOf(change)))
  }

  async postVatRegNumber(number: string, isShown: boolean): Promise<void> {
    const form = formOf({ vat_registration_number: number, show_vat_registration_number: Number(isShown) })
    new JsonFields(await ApiClientPos.post(pos`vat-registration-number`, undefined, form))
  }
}
