import { toJsonText } from '../../../common/api/json_text'
import { readNumber } from '../../../common/formats/amounts'
import { AppPreference } from '../../../common/host/preferences/app_preference'
import { changeCachedCopy, readCachedCopy } from '../../../common/host/preferences/read_cached_copy'
import { readSellSettings, type SellSettings } from './sell_settings'

const key = 'pos_settings'

/** The phone's copy of the sell settings. The counter uses it, also without a network. */
export class CachedSellSettings {
  get(): Promise<SellSettings | undefined> {
    return readCachedCopy(key, readSellSettings)
  }

  async set(settings: SellSettings): Promise<void> {
    await AppPreference.setValue(key, toJsonText({ ...settings }))
  }

  /** Changes only the given fields. Does nothing if there is no copy. */
  change(fields: SellSettings): Promise<void> {
    return changeCachedCopy(this.get, settings => this.set({ ...settings, ...fields }))
  }

  /** Returns the VAT percentage of quick sales, or 0 if none is set. */
  async getQuickSellVat(): Promise<number> {
    const vat = readNumber((await this.get())?.vat_percentage)
    return vat !== undefined && vat > 0 ? vat : 0
  }

  setHasQrCode(): Promise<void> {
    return this.change({ has_qr_code: 1 })
  }
}
