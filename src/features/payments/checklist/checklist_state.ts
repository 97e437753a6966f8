import { signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import type { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { toasts } from '../../../common/ui/toasts/toasts'
import { ApplicationRepository, type Checklist, type SectionProgress } from '../data/application_repository'
import { applyOnce } from '../data/apply_once'
import { applicationSent, showFinished } from '../finished_step/finished_step'
import { PaymentFailures } from '../parts/payment_failures'
import { PaymentJourney } from '../payment_journey'

export interface ChecklistArguments {
  gatewayKey: string
  /** The merchant only looks at what he has provided. */
  fromBusinessProfile: boolean
  /** The code of the section that he comes from. */
  leftSection?: string
}

/**
 * What a gateway wants to know, section by section. The first one that is incomplete opens by itself; when it has been
 * saved, the next one does.
 */
export class ChecklistState {
  readonly checklist: Loaded<Checklist>
  /** Once everything was there the button stays green: the back-end has the last word. */
  readonly canApply = signal(false)
  readonly #repository = new ApplicationRepository()
  readonly #applying: OneChange
  /** Not once the merchant has left a section by himself: he wants to see the list. */
  #leadsOn = true
  /** Doesn't open by itself again: what he hasn't got he can't enter there, however often he is asked. */
  #leftSection: string | undefined

  constructor(
    private readonly page: Handle,
    private readonly gatewayKey: string,
    leftSection?: string,
  ) {
    this.#leftSection = leftSection
    const failures = new PaymentFailures(page)
    this.checklist = failures.needed(() => this.#repository.getChecklist(gatewayKey))
    this.#applying = new OneChange({ onFailure: failures.ofPage })
    this.checklist.value.subscribe(checklist => {
      if (checklist) this.#goOn(checklist)
    })
  }

  open = async (category: SectionProgress) => {
    if (category.category_code !== 'nid_selfie') return this.#openSection(category)
    if (!isComplete(category)) return this.#readAnewAfter(new PaymentJourney().setUp())
    toasts.showPlain('আপনি ইতিমধ্যে এই ধাপটি সম্পন্ন করেছেন')
  }

  apply = async () => {
    if (!this.canApply.peek()) return
    const { gatewayKey } = this
    if (gatewayKey === 'mtb') {
      openScreen('PinCodeVerificationScreen', { gatewayKey })
      return
    }
    const success = await this.#applying.make(() => applyOnce(gatewayKey))
    if (success && this.page.isOpen) showFinished(applicationSent(success))
  }

  /** The merchant may have opened another section while the list was on its way. */
  #goOn({ categories, can_apply }: Checklist) {
    if (can_apply === 1) this.canApply.value = true
    const next = categories.find(
      category => !isComplete(category) && category.category_code !== this.#leftSection,
    )
    if (!next || !this.#leadsOn || !this.page.isOnTop) return
    if (next.category_code === 'nid_selfie') void this.#readAnewAfter(new PaymentJourney().checkIdentity())
    else void this.#openSection(next)
  }

  /** The identity check leads on to other pages. Whoever comes back from them wants to see what he has done. */
  async #readAnewAfter(identityCheck: Promise<void>) {
    await identityCheck
    if (this.page.isOnTop) return
    const stop = this.page.onUncovered(() => {
      stop()
      this.#leadsOn = false
      void this.checklist.load()
    })
  }

  async #openSection({ title, category_code, categoryId = 0 }: SectionProgress) {
    const { gatewayKey } = this
    const section = { title, gatewayKey, categoryCode: category_code, categoryId }
    const end = await openScreen('ScreenMefFormInfo', section).result
    this.#leftSection = category_code
    if (!end) return
    this.#leadsOn = end.goesOn
    // The list that comes next takes away what it tells itself, and must not take this.
    await end.uploads.catch(new PaymentFailures(this.page).ofQuestion)
    await this.checklist.load()
  }
}

export function isComplete({ completion_percentage }: SectionProgress) {
  return completion_percentage?.en === 100
}
