import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { latinDigits } from '../../../common/formats/amounts'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../common/ui/dialogs/dialog_helper'
import { OneChange } from '../../../common/ui/one_change'
import { applyOnce } from '../data/apply_once'
import { OneTimeCodeRepository } from '../data/one_time_code_repository'
import { applicationSent, showFinished } from '../finished_step/finished_step'
import { PaymentFailures } from '../parts/payment_failures'

export const codeLength = 6
/** How long the merchant waits before he may ask for another code. */
const seconds = 31

/** The bank's code, and the application that it confirms. */
export class OneTimeCodeState {
  readonly code = signal('')
  /** How often this code was sent off too short. */
  readonly refusals = signal(0)
  readonly mobileNumber = signal('')
  readonly #sendsLeft = signal(3)
  /** Counts down to 0, then -1 stands for the end. Nothing until the first second has gone by. */
  readonly #countdown = signal<number | undefined>(undefined)
  readonly resendLabel = computed(() => this.#resendLabel())
  /** That of the last code that was sent. */
  readonly #reference = signal('')
  readonly isSent = computed(() => this.#reference.value !== '')
  /** The code that stands there has failed, or another one is on its way: the next digit begins anew. */
  #isSpent = false
  #startedAt = 0
  #timer: ReturnType<typeof setInterval> | undefined
  readonly #repository = new OneTimeCodeRepository()
  readonly #failures: PaymentFailures
  readonly #applying: OneChange

  constructor(
    private readonly page: Handle,
    private readonly gatewayKey: string,
    /** The clock on the wall: timers rest while the merchant reads the message in another app. */
    private readonly now = Date.now,
  ) {
    this.#failures = new PaymentFailures(page)
    this.#applying = new OneChange({
      onFailure: error => {
        this.#isSpent = true
        this.#failures.ofPage(error)
      },
    })
  }

  /** Has a code sent, the first one too. Does nothing while the time runs. */
  resend = async () => {
    if (this.#timer) return
    if (this.#sendsLeft.peek() === 0) {
      if (await DialogHelper.ask(DialogEnum.otpAttemptsExceeded)) this.page.close()
      return
    }
    this.#isSpent = true
    this.#startedAt = this.now()
    this.#timer = setInterval(this.#tick, 1000)
    await this.#requestCode()
  }

  /** What was there gives way to a whole code that comes in at once, and a spent one to the next digit. */
  enter = (text: string, inserted = '') => {
    const typed = digitsOf(inserted)
    const isNew = typed.length === codeLength || (this.#isSpent && typed !== '')
    this.code.value = (isNew ? typed : digitsOf(text)).slice(0, codeLength)
    this.#isSpent = false
    this.refusals.value = 0
  }

  verify = async () => {
    const otp = this.code.peek()
    if (otp.length < codeLength) {
      this.refusals.value += 1
      return
    }
    const code = { otp, reference: this.#reference.peek() }
    const success = await this.#applying.make(() => applyOnce(this.gatewayKey, code))
    if (success && this.page.isOpen) showFinished(applicationSent(success))
  }

  dispose() {
    clearInterval(this.#timer)
  }

  /** One that fails doesn't count, and the next try needn't wait. */
  async #requestCode() {
    const timer = this.#timer
    if (!this.mobileNumber.peek()) void this.#askForNumber()
    try {
      this.#reference.value = await this.#repository.requestCode()
      this.#sendsLeft.value -= 1
    } catch (error) {
      // On a slow link another may be on its way by now.
      if (this.#timer === timer) this.#endWait()
      this.#failures.ofPage(error)
    }
  }

  /** Nobody is told when it doesn't come: the merchant still sees which of his phones has got the code. */
  async #askForNumber() {
    try {
      this.mobileNumber.value = await this.#repository.getMobileNumber()
    } catch (error) {
      console.error(error)
    }
  }

  #tick = () => {
    const left = seconds - Math.round((this.now() - this.#startedAt) / 1000)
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
