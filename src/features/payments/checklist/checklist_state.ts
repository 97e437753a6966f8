import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import type { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { toasts } from '../../../common/ui/toasts/toasts'
import { ApplicationRepository, type Checklist, type SectionProgress } from '../data/application_repository'
import { sectionKey } from '../data/application_urls'
import { applicationSent, showFinished } from '../finished_step/finished_step'
import { applyOnce } from '../parts/apply_once'
import { PaymentFailures } from '../parts/payment_failures'
import { PaymentJourney } from '../payment_journey'

export interface ChecklistArguments {
  gatewayKey: string
  /** True if the owner only looks at the entered data. There is no button to apply then. */
  fromBusinessProfile: boolean
  /** The section from which the owner has come, see `sectionKey`. */
  lastSection?: string
}

/**
 * The state of the page that lists the sections of an application to a gateway. The first incomplete section
 * opens by itself, and after each saved section the next one.
 */
export class ChecklistState {
  readonly checklist: Loaded<Checklist>
  /** Stays true once the application was complete: the back-end decides whether it accepts it. */
  readonly canApply = signal(false)
  readonly #repository = new ApplicationRepository()
  readonly #applying: OneChange
  /** True if the next section may open by itself. False once the owner has gone back to see the list. */
  #opensNext = true
  /** The section that was closed last. It doesn't open by itself again: the owner may lack a document. */
  #lastSection: string | undefined

  constructor(
    private readonly page: Handle,
    private readonly gatewayKey: string,
    lastSection?: string,
  ) {
    this.#lastSection = lastSection
    const failures = new PaymentFailures(page)
    this.checklist = failures.loaded(() => this.#repository.getChecklist(gatewayKey))
    this.#applying = new OneChange({ onFailure: failures.showAndLeave })
    this.checklist.value.subscribe(checklist => {
      if (checklist) this.#openNextSection(checklist)
    })
  }

  open = async (category: SectionProgress) => {
    if (category.category_code !== 'nid_selfie') return this.#openSection(category)
    if (!isComplete(category)) return this.#reloadAfter(new PaymentJourney().setUp())
    toasts.showPlain('আপনি ইতিমধ্যে এই ধাপটি সম্পন্ন করেছেন')
  }

  apply = async () => {
    if (!this.canApply.peek()) return
    const { gatewayKey } = this
    if (gatewayKey === 'mtb') {
      openScreen('PinCodeVerificationScreen', { gatewayKey })
      return
    }
    const success = await this.#applying.run(() => applyOnce(gatewayKey))
    if (success && this.page.isOpen) showFinished(applicationSent(success))
  }

  /** Opens the next incomplete section, unless the owner has opened a page while the list was loading. */
  #openNextSection({ categories, can_apply }: Checklist) {
    if (can_apply === 1) this.canApply.value = true
    const next = categories.find(
      category => !isComplete(category) && this.#keyOf(category) !== this.#lastSection,
    )
    if (!next || !this.#opensNext || !this.page.isOnTop) return
    if (next.category_code === 'nid_selfie') void this.#reloadAfter(new PaymentJourney().checkIdentity())
    else void this.#openSection(next)
  }

  /** Loads the list again when the owner returns from the identity check and the pages that it opens. */
  async #reloadAfter(identityCheck: Promise<void>) {
    await identityCheck
    if (this.page.isOnTop) return
    const stop = this.page.onUncovered(() => {
      stop()
      this.#opensNext = false
      void this.checklist.load()
    })
  }

  #keyOf({ category_code, categoryId }: SectionProgress) {
    return sectionKey(this.gatewayKey, category_code, categoryId)
  }

  async #openSection(category: SectionProgress) {
    const { gatewayKey } = this
    const { title, category_code, categoryId = 0 } = category
    const section = { title, gatewayKey, categoryCode: category_code, categoryId }
    const end = await openScreen('ScreenMefFormInfo', section).result
    this.#lastSection = this.#keyOf(category)
    if (!end) return
    this.#opensNext = end.goesOn
    // A new `PaymentFailures`, because that of the list closes its dialog as soon as the list has loaded.
    await end.uploads.catch(new PaymentFailures(this.page).show)
    await this.checklist.load()
  }
}

export function isComplete({ completion_percentage }: SectionProgress) {
  return completion_percentage?.en === 100
}
