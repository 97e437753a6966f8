import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { Refusal } from '../../../common/api/api_failure'
import { withoutCountryCode } from '../../../common/formats/phone_numbers'
import { askBeforeLeaving } from '../../../common/ui/form/ask_before_leaving'
import { FieldForm } from '../../../common/ui/form/field_form'
import { Loaded, orEmptyForm } from '../../../common/ui/loaded'
import { SafeRepeat } from '../../../common/ui/safe_repeat'
import { DeliveryRepository } from '../data/delivery_repository'
import type { Registration, RegistrationInfo } from '../data/registration'
import { PickupArea } from '../pickup_area/pickup_area'

const usualProviders = ['bkash', 'rocket']

/** The state of the form that registers the shop with the courier. */
export class RegistrationState {
  readonly info: Loaded<Partial<RegistrationInfo>>
  readonly form = new FieldForm()
  readonly accountType = signal<'mobile' | 'bank'>('mobile')
  readonly providers = computed(() => {
    const { mobile_banking_providers = [] } = this.info.value.value ?? {}
    return mobile_banking_providers.length > 0 ? mobile_banking_providers : usualProviders
  })
  readonly provider = computed(() => this.#chosenProvider.value ?? this.providers.value[0])
  /** Kept here, so that the texts aren't lost while the owner looks at the other account type. */
  readonly bank = { name: signal(''), branch: signal(''), routingNumber: signal('') }
  readonly mobile = signal('')
  readonly mobileError = signal<string | undefined>(undefined)
  readonly area = new PickupArea()
  /** The content of the form when it was last valid. */
  shop: Registration = {}
  readonly #chosenProvider = signal<string | undefined>(undefined)
  readonly #repository = new DeliveryRepository()
  /** Keeps the shop from being registered twice: the courier would refuse the same phone number. */
  readonly #registering = new SafeRepeat(
    async (shop: Registration, isKnown: true | undefined) =>
      isKnown ? undefined : this.#repository.register(shop),
    async () => (await this.#repository.getSettings()).is_registered_for_delivery === 1 || undefined,
  )

  constructor(page: Handle) {
    askBeforeLeaving(page, this.form)
    this.info = new Loaded(page, () => this.#read(), orEmptyForm({}))
  }

  chooseProvider = (provider: string) => {
    this.#chosenProvider.value = provider
  }

  /** Opens the page that shows the entries once more and sends them. */
  openPreview = async () => {
    this.mobileError.value = undefined
    const info = this.info.value.peek()
    if (!info || !this.form.validate()) return
    // Emptied first, so that bank fields that were filled in before aren't sent with a mobile account.
    this.shop = {}
    this.form.save()
    const accountType = this.accountType.value
    Object.assign(this.shop, {
      district: this.area.district.value,
      thana: this.area.thana.value,
      accountType,
      paymentMethod: accountType === 'bank' ? info.payment_method_for_bank?.[0] : this.provider.value,
    } satisfies Registration)
    const preview = openScreen('DeliveryRegPreviewPage', { shop: this.shop, register: this.register })
    if ((await preview.result) === 'phone_number_error') this.mobileError.value = 'নতুন ফোন নাম্বার দিন'
  }

  /** Registers the shop. Returns the courier's error messages, or undefined if the shop is registered. */
  register = async () => {
    if (this.shop.accountType === 'bank') this.shop.paymentMethod ??= await this.#askForBankKey()
    return this.#registering.make(this.shop)
  }

  /**
   * Requests the key for banks, which the owner can't enter. It is missing if the form was opened without its
   * prefill. If the back-end refuses the request, the registration is sent without the key.
   */
  async #askForBankKey(): Promise<string | undefined> {
    const info = await this.#repository.getRegistrationInfo().catch(error => {
      if (!(error instanceof Refusal)) throw error
    })
    return info?.payment_method_for_bank[0]
  }

  async #read(): Promise<Partial<RegistrationInfo>> {
    const info: Partial<RegistrationInfo> = (await this.#repository.getRegistrationInfo()) ?? {}
    const number = info.contact_number
    if (number?.includes('+')) this.mobile.value = withoutCountryCode(number)
    return info
  }
}
