import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { Refusal } from '../../../common/api/api_failure'
import { SafeRepeat } from '../../../common/api/safe_repeat'
import { askBeforeLeaving } from '../../../common/ui/form/ask_before_leaving'
import { FieldForm } from '../../../common/ui/form/field_form'
import { Loaded, orEmptyForm } from '../../../common/ui/loaded'
import { DeliveryRepository } from '../data/delivery_repository'
import type { Registration, RegistrationInfo } from '../data/registration'
import { PickupArea } from '../pickup_area/pickup_area'

const usualProviders = ['bkash', 'rocket']

/** What the courier needs to know of the shop before he works for it. */
export class RegistrationState {
  readonly info: Loaded<Partial<RegistrationInfo>>
  readonly form = new FieldForm()
  readonly accountType = signal<'mobile' | 'bank'>('mobile')
  readonly providers = computed(() => {
    const { mobile_banking_providers = [] } = this.info.value.value ?? {}
    return mobile_banking_providers.length > 0 ? mobile_banking_providers : usualProviders
  })
  readonly provider = computed(() => this.#chosenProvider.value ?? this.providers.value[0])
  /** Kept while the other kind of account is looked at. */
  readonly bank = { name: signal(''), branch: signal(''), routingNumber: signal('') }
  readonly mobile = signal('')
  readonly mobileError = signal<string | undefined>(undefined)
  readonly area = new PickupArea()
  /** What was typed when the form was last fit to be sent. */
  shop: Registration = {}
  readonly #chosenProvider = signal<string | undefined>(undefined)
  readonly #repository = new DeliveryRepository()
  /** Told twice, the courier would ask for another phone number: he knows this one from the first time. */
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

  /** On to the page that shows it all once more and sends it. */
  goOn = async () => {
    this.mobileError.value = undefined
    const info = this.info.value.peek()
    if (!info || !this.form.validate()) return
    // The fields of a bank are none of a wallet's, also when they were filled in before.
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

  /** Gives what the courier has against it. */
  register = async () => {
    if (this.shop.accountType === 'bank') this.shop.paymentMethod ??= await this.#askForBankKey()
    return this.#registering.make(this.shop)
  }

  /**
   * The owner can't enter this key, and a form that opened without its prefill lacks it. If the back-end refuses to tell it,
   * the registration is sent without.
   */
  async #askForBankKey(): Promise<string | undefined> {
    const info = await this.#repository.getRegistrationInfo().catch(error => {
      if (!(error instanceof Refusal)) throw error
    })
    return info?.payment_method_for_bank[0]
  }

  async #read(): Promise<Partial<RegistrationInfo>> {
    const info: Partial<RegistrationInfo> = (await this.#repository.getRegistrationInfo()) ?? {}
    // +8801711000501 is 01711000501 here.
    if (info.contact_number?.includes('+')) this.mobile.value = info.contact_number.slice(3)
    return info
  }
}
