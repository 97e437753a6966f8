import { type Signal, signal } from '@preact/signals'
import { openScreen } from '../../app/open_screen'
import type { Handle } from '../../app/page_stack'
import { mayHaveSucceeded } from '../../common/api/api_failure'
import { askBeforeLeaving } from '../../common/ui/form/ask_before_leaving'
import { Loaded } from '../../common/ui/loaded'
import { OneChange } from '../../common/ui/one_change'
import { toasts } from '../../common/ui/toasts/toasts'
import { CachedSellSettings } from './data/cached_sell_settings'
import type { SellSettings } from './data/sell_settings'
import { SellSettingsRepository } from './data/sell_settings_repository'

/** A setting with a switch and a text. The text is either shown or being edited. */
class EditableSetting {
  readonly isOn = signal(false)
  readonly isEditing = signal(true)
  readonly text = signal('')
  readonly input = signal('')
  readonly all = [this.isOn, this.isEditing, this.text, this.input]

  /** True if the field contains a text that was not submitted. */
  get isTouched() {
    const input = this.input.peek()
    return this.isOn.peek() && this.isEditing.peek() && input !== '' && input !== this.text.peek()
  }
}

const noVat: readonly (string | undefined)[] = [undefined, '', '0', '0.0']

/**
 * The state of the page with the settings for selling. Each change is sent on its own, as soon as it is made.
 */
export class SellSettingsState {
  readonly settings: Loaded<SellSettings>
  readonly vat = new EditableSetting()
  readonly isSmsOn = signal(false)
  readonly registration = new EditableSetting()
  readonly #repository = new SellSettingsRepository()
  readonly #change = new OneChange()

  constructor(page: Handle) {
    askBeforeLeaving(page, this)
    this.settings = new Loaded(page, show => this.#read(show))
  }

  get isTouched() {
    return this.vat.isTouched || this.registration.isTouched
  }

  toggleVat = async () => {
    const { isOn, isEditing, text, input } = this.vat
    if (!isOn.value) {
      isOn.value = isEditing.value = true
      return
    }
    await this.#make(this.vat.all, () => {
      isOn.value = false
      input.value = text.value = '0'
      return this.#postVat('0')
    })
  }

  editVat = async () => {
    const { isEditing, input } = this.vat
    if (!isEditing.value) {
      isEditing.value = true
    } else if (noVat.includes(input.value)) {
      toasts.showWarning('অনুগ্রহপূর্বক ভ্যাটের পরিমাণ উল্লেখ করুন')
    } else {
      await this.#make(this.vat.all, () => {
        isEditing.value = false
        return this.#postVat(input.value)
      })
    }
  }

  toggleSms = async () => {
    await this.#make([this.isSmsOn], () => {
      this.isSmsOn.value = !this.isSmsOn.value
      return this.#repository.postChange({ sms_invoice: this.isSmsOn.value ? '1' : '0' })
    })
  }

  toggleRegistration = async () => {
    const { isOn, text, input } = this.registration
    // Fills an emptied field with the stored number again. Emptying the field doesn't delete that number, and
    // customers would still see it.
    const toggle = () => {
      isOn.value = !isOn.value
      input.value ||= text.value
    }
    // Without a stored number there is nothing to send yet: the text in the field was not submitted.
    if (!text.value) return toggle()
    await this.#make(this.registration.all, () => {
      toggle()
      return this.#repository.postRegistration(text.value, isOn.value)
    })
  }

  editRegistration = async () => {
    const { isEditing, input } = this.registration
    if (!isEditing.value) {
      isEditing.value = true
    } else if (!input.value) {
      toasts.showWarning('অনুগ্রহপূর্বক ভ্যাট রেজিস্ট্রেশান নাম্বার দিন')
    } else {
      await this.#make(this.registration.all, () => {
        isEditing.value = false
        return this.#postRegistration(input.value)
      })
    }
  }

  openPrinterSettings = () => void openScreen('PrinterSettingsView')

  /**
   * Runs `work`, which updates the `shown` signals before it sends the change. If the change fails, the
   * signals get their old values back. After a lost reply the settings are also reloaded, since the change
   * may have been made.
   */
  async #make(shown: readonly Signal<unknown>[], work: () => Promise<void>) {
    await this.#change.run(async () => {
      const former = shown.map(signal => signal.peek())
      try {
        await work()
      } catch (error) {
        shown.forEach((signal, place) => {
          signal.value = former[place]
        })
        if (mayHaveSucceeded(error)) void this.settings.load()
        throw error
      }
    })
  }

  /**
   * Shows the phone's copy of the settings at once, then reads them from the back-end, since another phone
   * may have changed them.
   */
  async #read(show: (settings: SellSettings) => void): Promise<SellSettings> {
    const copy = new CachedSellSettings()
    const cached = await copy.get()
    if (cached) {
      if (!this.settings.value.peek()) this.#show(cached)
      show(cached)
    }
    const settings = await this.#repository.getSettings().catch(error => {
      if (!cached) throw error
      console.error(error)
    })
    if (settings) {
      this.#show(settings, cached)
      return settings
    }
    if (cached) return cached
    // Changes are only written to an existing copy on the phone. Without this empty one, the counter would
    // miss the first change of a new shop.
    await copy.set({})
    this.#show({})
    return {}
  }

  /** Updates only the settings that differ from `known`: the owner may be editing the others. */
  #show(settings: SellSettings, known?: SellSettings) {
    const isNews = (key: keyof SellSettings) => !known || settings[key] !== known[key]
    if (isNews('vat_percentage')) this.#showVat(settings)
    if (isNews('sms_invoice')) this.isSmsOn.value = settings.sms_invoice === 1
    if (isNews('vat_registration_number') || isNews('show_vat_registration_number')) {
      this.#showRegistration(settings)
    }
  }

  #showVat({ vat_percentage }: SellSettings) {
    const hasVat = !noVat.includes(vat_percentage)
    this.vat.isOn.value = hasVat
    this.vat.isEditing.value = !hasVat
    this.vat.text.value = this.vat.input.value = hasVat ? vat_percentage! : ''
  }

  #showRegistration({ vat_registration_number: number = '', show_vat_registration_number }: SellSettings) {
    this.registration.isOn.value = number !== '' && show_vat_registration_number === 1
    this.registration.isEditing.value = number === ''
    this.registration.text.value = this.registration.input.value = number
  }

  async #postVat(percentage: string) {
    await this.#repository.postChange({ vat_percentage: percentage })
    const isNone = noVat.includes(percentage)
    this.vat.text.value = percentage
    this.vat.isEditing.value = isNone
    if (isNone) this.vat.input.value = ''
  }

  async #postRegistration(number: string) {
    await this.#repository.postRegistration(number, true)
    this.registration.text.value = number
  }
}
