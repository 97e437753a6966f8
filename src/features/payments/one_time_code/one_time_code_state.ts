import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { latinDigits } from '../../../common/formats/amounts'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../common/ui/dialogs/dialog_helper'
import { OneChange } from '../../../common/ui/one_change'
import { OneTimeCodeRepository } from '../data/one_time_code_repository'
import { applicationSent, showFinished } from '../finished_step/finished_step'
import { applyOnce } from '../parts/apply_once'
import { PaymentFailures } from '../parts/payment_failures'

export const codeLength = 6
/** Seconds until the owner may request another code. */
const resendDelay = 31

/** The state of the page on which the owner confirms an application with the code that the bank has sent. */
export class OneTimeCodeState {
  readonly code = signal('')
  /** How often the owner has tried to send the current text with too few digits. */
  readonly refusals = signal(0)
  readonly mobileNumber = signal('')
  readonly #sendsLeft = signal(3)
  /** The remaining seconds, or -1 after the countdown. Undefined during the first second. */
  readonly #countdown = signal<number | undefined>(undefined)
  readonly resendLabel = computed(() => this.#resendLabel())
  /** The reference of the last code that was sent. */
  readonly #reference = signal('')
  readonly isSent = computed(() => this.#reference.value !== '')
  /** When the code with that reference was requested. */
  #referenceTime = 0
  /** True if the next digit starts a new code, because the old one was refused or another was requested. */
  #startsNewCode = false
  #startedAt = 0
  #timer: ReturnType<typeof setInterval> | undefined
  readonly #repository = new OneTimeCodeRepository()
  readonly #failures: PaymentFailures
  readonly #applying: OneChange

  constructor(
    private readonly page: Handle,
    private readonly gatewayKey: string,
    /** The time of day, since timers pause while the owner reads the message in another app. */
    private readonly now = Date.now,
  ) {
    this.#failures = new PaymentFailures(page)
    this.#applying = new OneChange({
      onFailure: error => {
        this.#startsNewCode = true
        this.#failures.showAndLeave(error)
      },
    })
  }

  /** Requests the first or another code. Does nothing during the countdown. */
  resend = async () => {
    if (this.#timer) return
    if (this.#sendsLeft.peek() === 0) {
      if (await DialogHelper.ask(DialogEnum.otpAttemptsExceeded)) this.page.close()
      return
    }
    this.#startsNewCode = true
    this.#startedAt = this.now()
    this.#timer = setInterval(this.#tick, 1000)
    await this.#requestCode()
  }

  /** Updates the code. The old text is replaced by a pasted code, and by the first digit after a refusal. */
  enter = (text: string, inserted = '') => {
    const typed = digitsOf(inserted)
    const isNew = typed.length === codeLength || (this.#startsNewCode && typed !== '')
    this.code.value = (isNew ? typed : digitsOf(text)).slice(0, codeLength)
    this.#startsNewCode = false
    this.refusals.value = 0
  }

  verify = async () => {
    const otp = this.code.peek()
    if (otp.length < codeLength) {
      this.refusals.value += 1
      return
    }
    const code = { otp, reference: this.#reference.peek() }
    const success = await this.#applying.run(() => applyOnce(this.gatewayKey, code))
    if (success && this.page.isOpen) showFinished(applicationSent(success))
  }

  dispose() {
    clearInterval(this.#timer)
  }

  /**
   * Requests a code. A failed request doesn't count, and the owner can repeat it at once. On a slow network, the
   * owner may request another code before the reply. Once the newer code is sent, the older reply is ignored.
   */
  async #requestCode() {
    const startedAt = this.#startedAt
    if (!this.mobileNumber.peek()) void this.#askForNumber()
    try {
      const reference = await this.#repository.requestCode()
      this.#sendsLeft.value -= 1
      if (startedAt < this.#referenceTime) return
      this.#referenceTime = startedAt
      this.#reference.value = reference
    } catch (error) {
      if (this.#startedAt !== startedAt) return
      this.#endWait()
      this.#failures.showAndLeave(error)
    }
  }

  /** Loads the number that receives the code. A failure isn't shown: the owner sees which phone gets it. */
  async #askForNumber() {
    try {
      this.mobileNumber.value = await this.#repository.getMobileNumber()
    } catch (error) {
      console.error(error)
    }
  }

  #tick = () => {
    const left = resendDelay - Math.round((this.now() - this.#startedAt) / 1000)
    if (left < 0) this.#endWait()
    else this.#countdown.value = left
  }

  #endWait() {
    clearInterval(this.#timer)
    this.#timer = undefined
    this.#countdown.value = -1
  }

  #resendLabel() {
    const countdown = this.#countdown.value
    if (countdown === undefined) return undefined
    if (countdown >= 0) return `পুনরায় পাঠান ${countdown}s পর`
    const left = this.#sendsLeft.value
    return left > 0 ? `পুনরায় পাঠান(${left} বার)` : 'পুনরায় পাঠান'
  }
}

function digitsOf(text: string) {
  return latinDigits(text).replace(/\D/g, '')
}
