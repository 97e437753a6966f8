import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { mayHaveSucceeded } from '../../../common/api/api_failure'
import { eventBus } from '../../../common/events/event_bus'
import { DeliveryResetEvent } from '../../../common/events/reload_events'
import { readNumber } from '../../../common/formats/amounts'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../common/ui/dialogs/dialog_helper'
import { askBeforeLeaving } from '../../../common/ui/form/ask_before_leaving'
import { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { showFailure, toasts } from '../../../common/ui/toasts/toasts'
import type { DeliverySettings } from '../data/delivery_replies'
import { DeliveryRepository } from '../data/delivery_repository'

const ownDelivery = 'own_delivery'

/** The state of the page on which the owner chooses whether the shop itself or the courier delivers. */
export class DeliverySettingsState {
  readonly settings: Loaded<DeliverySettings>
  readonly isOwnDelivery = computed(() => this.settings.value.value?.delivery_method === ownDelivery)
  readonly isChargeEditing = signal(false)
  readonly chargeInput = signal('')
  readonly #repository = new DeliveryRepository()
  readonly #change = new OneChange({
    onFailure: error => {
      showFailure(error)
      // The change may have been made, and only the reply lost.
      if (mayHaveSucceeded(error)) void this.settings.load()
    },
  })
  readonly #stopListening = eventBus.on(DeliveryResetEvent, () => {
    void this.settings.clearAndReload()
  })

  constructor(page: Handle) {
    askBeforeLeaving(page, this)
    this.settings = new Loaded(page, () => this.#read())
  }

  /** True while the field for the charge has a text that isn't saved. */
  get isTouched() {
    const { delivery_charge } = this.settings.value.peek() ?? {}
    return this.isChargeEditing.peek() && this.chargeInput.peek() !== delivery_charge
  }

  toggleOwnDelivery = async () => {
    if (this.isOwnDelivery.value) {
      toasts.showWarning('যে কোন একটি ডেলিভারি সিস্টেম অ্যাক্টিভ থাকতে হবে।')
    } else {
      await this.#choose(ownDelivery)
    }
  }

  toggleCourier = async () => {
    const { vendor, is_registered_for_delivery } = this.settings.value.value ?? {}
    if (!this.isOwnDelivery.value) {
      await this.#choose(ownDelivery)
    } else if (is_registered_for_delivery !== 0) {
      await this.#choose(vendor?.key)
    } else if (await DialogHelper.ask(DialogEnum.deliveryRegistrationRequired)) {
      openScreen('DeliveryRegistrationView')
    }
  }

  /** Opens the field for the charge, or saves the charge if the field is open. */
  editCharge = async () => {
    if (!this.isChargeEditing.value) {
      this.isChargeEditing.value = true
      return
    }
    const charge = readNumber(this.chargeInput.value || '0')
    if (charge === undefined || charge < 0) {
      toasts.showWarning('Please Give Valid Input')
      return
    }
    const taken = Math.round(charge)
    if (!(await this.#change.run(() => this.#repository.setOwnCharge(taken)))) return
    this.isChargeEditing.value = false
    this.chargeInput.value = String(taken)
    this.#show({ delivery_charge: String(taken) })
    toasts.showSuccess('ডেলিভারি চার্জ সফলভাবে আপডেট হয়েছে!')
  }

  openCharges = () => void openScreen('PaperFlyChargesView')

  dispose() {
    this.#stopListening()
  }

  async #read(): Promise<DeliverySettings> {
    const settings = await this.#repository.getSettings()
    if (!this.isChargeEditing.peek()) this.chargeInput.value = settings.delivery_charge
    return settings
  }

  async #choose(method: string | undefined) {
    if (await this.#change.run(() => this.#repository.chooseMethod(method))) {
      this.#show({ delivery_method: method })
    }
  }

  #show(changed: Partial<DeliverySettings>) {
    const { value } = this.settings
    if (value.value) value.value = { ...value.value, ...changed }
  }
}
