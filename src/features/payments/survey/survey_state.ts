import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import type { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { type AnsweredQuestion, type SurveyQuestion, SurveyRepository } from '../data/survey_repository'
import { showFinished, surveyAnswered } from '../finished_step/finished_step'
import { PaymentFailures } from '../parts/payment_failures'

/** Milliseconds for which taps are ignored after an answer: a double tap would answer two questions. */
const pause = 1000

/** The state of the survey, which shows one question at a time. All answers are sent after the last one. */
export class SurveyState {
  readonly questions: Loaded<SurveyQuestion[]>
  readonly #index = signal(0)
  readonly current = computed(() => this.questions.value.value?.[this.#index.value])
  /** The answers in the order of the questions. A new answer to a question replaces the old one. */
  readonly #answers: AnsweredQuestion[] = []
  readonly #repository = new SurveyRepository()
  readonly #sending: OneChange
  #lastAnswered = Number.NEGATIVE_INFINITY

  constructor(
    private readonly page: Handle,
    private readonly now = () => performance.now(),
  ) {
    const failures = new PaymentFailures(page)
    this.questions = failures.loaded(() => this.#repository.getQuestions())
    this.#sending = new OneChange({ onFailure: failures.showAndLeave })
    page.onBack = this.#previousQuestion
  }

  answer = async (choice: string) => {
    const question = this.current.peek()
    if (!question || this.#sending.isRunning || this.now() - this.#lastAnswered < pause) return
    this.#lastAnswered = this.now()
    const index = this.#index.peek()
    this.#answers[index] = { ...question, answer: choice }
    if (index + 1 < this.questions.value.peek()!.length) this.#index.value = index + 1
    else await this.#send()
  }

  async #send() {
    const isSaved = await this.#sending.run(() => this.#repository.save(this.#answers))
    if (isSaved && this.page.isOpen) showFinished(surveyAnswered)
  }

  #previousQuestion = () => {
    // After going back, the next tap is a new answer and no double tap.
    this.#lastAnswered = Number.NEGATIVE_INFINITY
    if (this.#index.peek() === 0) this.page.close()
    else this.#index.value -= 1
  }
}
