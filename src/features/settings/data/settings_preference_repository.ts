import { toJsonText } from '../../../common/api/json_text'
import { readNumber } from '../../../common/formats/amounts'
import { AppPreference } from '../../../common/host/preferences/app_preference'
import { changeKeptCopy, readKeptCopy } from '../../../common/host/preferences/read_kept_copy'
import { readSettings, type Settings } from './settings'

const key = 'pos_settings'

/** The counter's copy of the sell settings. */
export class SettingsPreferenceRepository {
  getPosSetting(): Promise<Settings | undefined> {
    return readKeptCopy(key, readSettings)
  }

  /** Without settings, the copy is forgotten. */
  async setPosSetting(settings: Settings | undefined): Promise<void> {
    await AppPreference.setValue(key, toJsonText(settings && { ...settings }))
  }

  /** Changes these fields of the copy and leaves the others as they stand there now. */
  change(fields: Settings): Promise<void> {
    return changeKeptCopy(this.getPosSetting, settings => this.setPosSetting({ ...settings, ...fields }))
  }

  /** The percentage that quick sales add; 0 when none is set. */
  async getQuickSellVat(): Promise<number> {
    const vat = readNumber((await this.getPosSetting())?.vat_percentage)
    return vat !== undefined && vat > 0 ? vat : 0
  }

  setHasQrCode(): Promise<void> {
    return this.change({ has_qr_code: 1 })
  }
}
