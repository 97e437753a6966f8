import { signal } from '@preact/signals'
import type { Handle } from '../../app/page_stack'
import { isOffline } from '../api/api_failure'
import { network } from '../api/network'
import { tellFailure } from './toasts/toasts'

/** `offline`: the question waits for a network. */
type Progress = 'waiting' | 'offline' | 'failed' | 'answered'

interface Otherwise<Value> {
  /** Takes the place of the toast. What it gives is shown where nothing is shown yet. */
  onFailure?: ((error: unknown) => Value) | ((error: unknown) => void)
  /** What else happens without a network, while the page waits for one. What it gives ends the waiting. */
  onOffline?: ((error: unknown) => Value) | ((error: unknown) => void)
}

/** For a page that can do without an answer: a toast tells what failed, and the substitute is shown. */
export function tellAndShow<Value>(substitute: Value): Otherwise<Value> {
  const goOn = (error: unknown) => {
    tellFailure(error)
    return substitute
  }
  return { onFailure: goOn, onOffline: goOn }
}

/**
 * For what only fills a form in: when it can't be had, the form opens as a new one. Only a lost network is waited for. Not for
 * what is stored already, since saving the empty form would erase it.
 */
export function orEmptyForm<Value>(emptyForm: Value): Otherwise<Value> {
  return {
    onFailure(error) {
      console.error(error)
      return emptyForm
    },
  }
}

/** For what is asked for in passing: the owner can do without, and hears of no failure. */
export const silently = { onFailure: console.error, onOffline: console.error }

/**
 * What a page asks for and then shows. An answer that a newer question or the page's end has overtaken is dropped,
 * and after a reload that fails the earlier answer stays. A question that failed for want of a network is asked again when
 * there is one.
 */
export class Loaded<Value> {
  /** Nothing until the first answer; the page may change it. */
  readonly value = signal<Value | undefined>(undefined)
  readonly progress = signal<Progress>('waiting')
  #lastQuestion = 0

  constructor(
    protected readonly page: Pick<Handle, 'isOpen'>,
    /** May show something until the answer is there, such as what the phone has kept. */
    private readonly ask: (show: (beforehand: Value) => void) => Promise<Value>,
    private readonly otherwise: Otherwise<Value> = {},
  ) {}

  get isAsked() {
    return this.#lastQuestion > 0
  }

  /** What may be shown now. */
  get shown(): Value | undefined {
    return this.value.value
  }

  /** Asks, once more if need be. Ends when the answer is there, whatever it is. */
  load = async (): Promise<void> => {
    this.#lastQuestion += 1
    const question = this.#lastQuestion
    const isOvertaken = () => question !== this.#lastQuestion || !this.page.isOpen
    if (this.shown === undefined) this.progress.value = 'waiting'
    try {
      const answer = await this.ask(beforehand => {
        if (!isOvertaken()) this.value.value = beforehand
      })
      if (!isOvertaken()) this.#answer(answer)
    } catch (error) {
      if (isOvertaken()) return
      this.#fail(error)
      if (this.progress.peek() === 'offline') void this.#askWhenConnected(isOvertaken)
    }
  }

  /** Asks unless the answer is there or on its way. */
  loadIfMissing = () => {
    if (!this.isAsked || ['failed', 'offline'].includes(this.progress.peek())) void this.load()
  }

  /**
   * Asks behind the progress dialog of a change, so that the page keeps its place. What can't be read anew goes: nobody
   * may edit what was.
   */
  renew = async (): Promise<void> => {
    await this.load()
    if (this.progress.peek() !== 'answered') this.value.value = undefined
  }

  /** Empties, then asks: nobody may read, or edit, what isn't true any more. */
  loadAnew = (): Promise<void> => {
    this.value.value = undefined
    return this.load()
  }

  async #askWhenConnected(isOvertaken: () => boolean) {
    await network.untilConnected()
    if (!isOvertaken()) await this.load()
  }

  #answer(value: Value) {
    this.value.value = value
    this.progress.value = 'answered'
  }

  #fail(error: unknown) {
    const { onFailure = tellFailure, onOffline } = this.otherwise
    const isWaiting = isOffline(error)
    const substitute = isWaiting ? onOffline?.(error) : onFailure(error)
    if (substitute !== undefined) this.#answer(this.value.peek() ?? substitute)
    else this.progress.value = isWaiting ? 'offline' : 'failed'
  }
}
