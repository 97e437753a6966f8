import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { failureText } from '../../../common/api/api_failure'
import { Constants } from '../../../common/formats/constants'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'
import type { Settings } from '../data_layer/settings/settings'
import { SettingsPreferenceRepository } from '../data_layer/settings/settings_preference_repository'
import { SettingsPresenter } from './settings_presenter'

/** A switch with a text of its own, which is shown or being typed. */
class EditableSetting {
  readonly isOn = signal(false)
  readonly isEditing = signal(true)
  readonly text = signal('')
  readonly input = signal('')
}

const noVat: readonly (string | undefined)[] = [undefined, '', '0', '0.0']

/** Shows the counter's copy of the settings. Each change is on the screen at once and posted by itself. */
export class PosSettingsState {
  readonly isLoading = signal(true)
  readonly vat = new EditableSetting()
  readonly isSmsOn = signal(false)
  readonly registration = new EditableSetting()
  readonly presenter = new SettingsPresenter()

  constructor(private readonly page: Handle) {}

  /** A phone without a copy fetches one. */
  load = async () => {
    const cache = new SettingsPreferenceRepository()
    try {
      let settings = (await cache.getPosSetting()) ?? (await this.presenter.getPosSettings())
      if (!settings) {
        // The first change of a new shop needs a copy to go into, or the counter never learns of it.
        settings = {}
        await cache.setPosSetting(settings)
      }
      this.#show(settings)
      this.isLoading.value = false
    } catch (error) {
      if (!this.page.isOpen) return
      ToastUtils.instance.showError(failureText(error))
      if (failureText(error) !== Constants.internetError) this.page.close()
    }
  }

  toggleSwitchVatPercentage = () => {
    const { isOn, isEditing, text, input } = this.vat
    isOn.value = !isOn.value
    if (isOn.value) {
      isEditing.value = true
    } else {
      input.value = text.value = '0'
      this.#postVat('0')
    }
  }

  editStateChange = () => {
    const { isEditing, input } = this.vat
    if (!isEditing.value) {
      isEditing.value = true
    } else if (noVat.includes(input.value)) {
      ToastUtils.instance.showWarning('অনুগ্রহপূর্বক ভ্যাটের পরিমাণ উল্লেখ করুন')
    } else {
      isEditing.value = false
      this.#postVat(input.value)
    }
  }

  toggleSwitchSms = () => {
    this.isSmsOn.value = !this.isSmsOn.value
    const change = { sms_invoice: this.isSmsOn.value ? '1' : '0' } as const
    this.presenter.postPosSettings(change).catch(showFailure)
  }

  toggleSwitchVatReg = () => {
    const { isOn, input } = this.registration
    isOn.value = !isOn.value
    if (input.value) this.#postRegistration(isOn.value)
  }

  editStateChangeForVatReg = () => {
    const { isEditing, input } = this.registration
    if (!isEditing.value) {
      isEditing.value = true
    } else if (!input.value) {
      ToastUtils.instance.showWarning('অনুগ্রহপূর্বক ভ্যাট রেজিস্ট্রেশান নাম্বার দিন')
    } else {
      isEditing.value = false
      this.#postRegistration(true)
    }
  }

  #show({ vat_percentage, sms_invoice, vat_registration_number, show_vat_registration_number }: Settings) {
    const hasVat = !noVat.includes(vat_percentage)
    this.vat.isOn.value = hasVat
    this.vat.isEditing.value = !hasVat
    this.vat.text.value = this.vat.input.value = hasVat ? vat_percentage! : ''
    this.isSmsOn.value = sms_invoice === 1
    const number = vat_registration_number ?? ''
    this.registration.isOn.value = number !== '' && show_vat_registration_number === 1
    this.registration.isEditing.value = number === ''
    this.registration.text.value = this.registration.input.value = number
  }

  async #postVat(percentage: string) {
    try {
      await this.presenter.postPosSettings({ vat_percentage: percentage })
      const isNone = noVat.includes(percentage)
      this.vat.text.value = percentage
      this.vat.isEditing.value = isNone
      if (isNone) this.vat.input.value = ''
    } catch (error) {
      showFailure(error)
    }
  }

  async #postRegistration(isShown: boolean) {
    const number = this.registration.input.value
    try {
      await this.presenter.postVatRegNumber(number, isShown)
      this.registration.text.value = number
    } catch (error) {
      showFailure(error)
    }
  }
}

function showFailure(error: unknown) {
  ToastUtils.instance.showError(failureText(error))
}
