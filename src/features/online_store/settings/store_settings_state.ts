import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { showFailure, toasts } from '../../../common/ui/toasts/toasts'
import { StoreRepository } from '../data/store_repository'
import type { StoreSettings } from '../data/store_settings'
import { requireSettings } from '../require_settings'
import type { StoreSetting } from '../setting_form/store_setting'

type Switch = 'isWebstorePublished' | 'isWebstoreSmsActive'

/** The state of the page with all settings of the online store. */
export class StoreSettingsState {
  readonly settings: Loaded<StoreSettings>
  /** The index of the selected tab. */
  readonly tab = signal(0)
  readonly #repository = new StoreRepository()
  readonly #change = new OneChange()

  constructor(page: Handle) {
    this.settings = new Loaded(page, () => requireSettings(this.#repository.getCurrentSettings()))
  }

  togglePublished = () =>
    this.#toggle('isWebstorePublished', wish => this.#repository.editSettings({ isWebstorePublished: wish }))

  toggleSms = () => this.#toggle('isWebstoreSmsActive', wish => this.#repository.switchSms(wish))

  edit = async (setting: StoreSetting, value: string | undefined) => {
    await openScreen('WebStoreSettingsEditView', { setting, value }).result
    await this.#begin()
  }

  openBanners = async () => {
    const result = await openScreen('BannerListView').result
    if (result) await this.#begin()
  }

  openHomePage = async () => {
    await openScreen('ThemeSettingsView').result
    await this.#begin()
  }

  openDelivery = () => void openScreen('DeliverySettingsView')
  openSocialLinks = () => void openScreen('SocialSettingsView')

  /** Reloads the settings and shows the first tab. */
  async #begin() {
    await this.#reload()
    this.tab.value = 0
  }

  /** Reloads the settings. Hides outdated ones first, since the next form would open with an old value. */
  async #reload() {
    const { load, clearAndReload } = this.settings
    await ((await this.#repository.isOutdated()) ? clearAndReload() : load())
  }

  /**
   * Moves the switch at once, and then shows the settings that the back-end returns. After a failure, moves
   * the switch back and reloads the settings, since the request may have arrived.
   */
  async #toggle(key: Switch, send: (wish: 0 | 1) => Promise<StoreSettings | undefined>) {
    const shown = this.settings.value
    const work = async () => {
      const former = shown.peek()
      const wish = former?.[key] === 1 ? 0 : 1
      const wished = { ...former, [key]: wish }
      shown.value = wished
      try {
        shown.value = (await send(wish)) ?? wished
      } catch (error) {
        shown.value = former
        throw error
      }
    }
    const isSaved = await this.#change.run(work, error => {
      showFailure(error)
      void this.#reload()
    })
    if (isSaved) toasts.showSuccess('Successfully Updated')
  }
}
