import { type Signal, signal } from '@preact/signals'
import { openScreen } from '../../app/open_screen'
import type { Handle } from '../../app/page_stack'
import { mayBeMade } from '../../common/api/api_failure'
import { askBeforeLeaving } from '../../common/ui/form/ask_before_leaving'
import { Loaded } from '../../common/ui/loaded'
import { OneChange } from '../../common/ui/one_change'
import { toasts } from '../../common/ui/toasts/toasts'
import { KeptSellSettings } from './data/kept_sell_settings'
import type { SellSettings } from './data/sell_settings'
import { SellSettingsRepository } from './data/sell_settings_repository'

/** A switch with a text of its own, which is shown or being typed. */
class EditableSetting {
  readonly isOn = signal(false)
  readonly isEditing = signal(true)
  readonly text = signal('')
  readonly input = signal('')
  readonly all = [this.isOn, this.isEditing, this.text, this.input]

  /** Something was typed, and not submitted. */
  get isTouched() {
    const input = this.input.peek()
    return this.isOn.peek() && this.isEditing.peek() && input !== '' && input !== this.text.peek()
  }
}

const noVat: readonly (string | undefined)[] = [undefined, '', '0', '0.0']

/** How the counter sells. Each change is posted by itself. */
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
    // Emptying the field erases nothing: the shop still has its number, which customers would go on seeing.
    const toggle = () => {
      isOn.value = !isOn.value
      input.value ||= text.value
    }
    // What stands half typed in the field is nobody's number yet.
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
   * The work puts the wish on the screen at once. After a failure it shows again what it did before, unless the
   * request has arrived all the same.
   */
  async #make(shown: readonly Signal<unknown>[], work: () => Promise<void>) {
    await this.#change.make(async () => {
      const former = shown.map(signal => signal.peek())
      try {
        await work()
      } catch (error) {
        shown.forEach((signal, place) => {
          signal.value = former[place]
        })
        if (mayBeMade(error)) void this.settings.load()
        throw error
      }
    })
  }

  /** The counter's copy at once, then what another phone may have changed meanwhile. */
  async #read(show: (settings: SellSettings) => void): Promise<SellSettings> {
    const copy = new KeptSellSettings()
    const kept = await copy.get()
    if (kept) {
      if (!this.settings.value.peek()) this.#show(kept)
      show(kept)
    }
    const settings = await this.#repository.getSettings().catch(error => {
      if (!kept) throw error
      console.error(error)
    })
    if (settings) {
      this.#show(settings, kept)
      return settings
    }
    if (kept) return kept
    // The first change of a new shop needs a copy to go into, or the counter never learns of it.
    await copy.set({})
    this.#show({})
    return {}
  }

  /** Leaves alone what the screen knows already: he may be typing. */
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
