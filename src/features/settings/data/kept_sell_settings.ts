import { toJsonText } from '../../../common/api/json_text'
import { readNumber } from '../../../common/formats/amounts'
import { AppPreference } from '../../../common/host/preferences/app_preference'
import { changeKeptCopy, readKeptCopy } from '../../../common/host/preferences/read_kept_copy'
import { readSellSettings, type SellSettings } from './sell_settings'

const key = 'pos_settings'

/** The counter's copy of the sell settings. */
export class KeptSellSettings {
  get(): Promise<SellSettings | undefined> {
    return readKeptCopy(key, readSellSettings)
  }

  async set(settings: SellSettings): Promise<void> {
    await AppPreference.setValue(key, toJsonText({ ...settings }))
  }

  /** Changes these fields of the copy and leaves the others as they stand there now. */
  change(fields: SellSettings): Promise<void> {
    return changeKeptCopy(this.get, settings => this.set({ ...settings, ...fields }))
  }

  /** The percentage that quick sales add; 0 when none is set. */
  async getQuickSellVat(): Promise<number> {
    const vat = readNumber((await this.get())?.vat_percentage)
    return vat !== undefined && vat > 0 ? vat : 0
  }

  setHasQrCode(): Promise<void> {
    return this.change({ has_qr_code: 1 })
  }
}
