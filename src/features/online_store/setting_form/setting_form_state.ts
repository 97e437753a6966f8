import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { failureText } from '../../../common/api/api_failure'
import { LaunchUtils } from '../../../common/host/launch_utils'
import { askBeforeLeaving } from '../../../common/ui/form/ask_before_leaving'
import { FieldForm } from '../../../common/ui/form/field_form'
import { Loaded, orEmptyForm } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { showFailure, toasts } from '../../../common/ui/toasts/toasts'
import type { Picture } from '../../../platform/pictures'
import { StoreRepository } from '../data/store_repository'
import type { StoreSettings } from '../data/store_settings'
import { requireSettings } from '../require_settings'
import type { StoreSetting } from './store_setting'

/** The state of the form for one setting. Only the back-end checks the text. */
export class SettingFormState {
  readonly form = new FieldForm()
  readonly text
  /** The last part of the store's link. It can't contain a capital, with which many phones begin a text. */
  readonly link = computed(() => this.text.value.toLowerCase())
  readonly newLogo = signal<Picture | undefined>(undefined)
  /** The reason why the link was refused. Removed when the link is edited. */
  readonly linkError = signal<string | undefined>(undefined)
  /** The settings that the form for the link shows. */
  readonly settings: Loaded<StoreSettings>
  readonly #repository = new StoreRepository()
  readonly #change = new OneChange()

  constructor(
    private readonly page: Handle,
    readonly setting: StoreSetting,
    value = '',
  ) {
    this.text = signal(value)
    askBeforeLeaving(page, this.form)
    const ask = () => requireSettings(this.#repository.getCachedSettings())
    this.settings = new Loaded(page, ask, orEmptyForm({}))
  }

  forgetError = () => {
    this.linkError.value = undefined
  }

  askForDomain = () => {
    LaunchUtils.openUrl(import.meta.env.VITE_OWN_DOMAIN_URL).catch(console.error)
  }

  save = async () => {
    if (this.setting === 'logo' && !this.newLogo.value) {
      toasts.showWarning('Upload New Image')
      return
    }
    if (!(await this.#change.run(this.#send, this.#tellRefusal))) return
    toasts.showSuccess('Successfully Updated')
    this.page.close()
  }

  #send = () => {
    const text = this.text.value
    switch (this.setting) {
      case 'name':
        return this.#repository.editSettings({ name: text })
      case 'address':
        return this.#repository.updateAddress(text)
      case 'link':
        return this.#repository.editSettings({ subDomain: this.link.peek() })
      case 'logo':
        return this.#repository.updateLogo(this.newLogo.value!)
    }
  }

  #tellRefusal = (error: unknown) => {
    if (this.setting === 'link') this.linkError.value = failureText(error)
    else showFailure(error)
  }
}
