import { signal } from '@preact/signals'
import type { Handle } from '../../app/page_stack'
import { isOffline } from '../api/api_failure'
import { isBackEndSilent } from '../api/back_end_silence'
import { network } from '../api/network'
import { replyInTime } from '../api/reply_in_time'
import { showFailure } from './toasts/toasts'

/** `offline`: nothing gets through. The owner can try again. */
type Progress = 'waiting' | 'offline' | 'failed' | 'answered'

interface FailureOptions<Value> {
  /** Called instead of showing a toast. It can return a value to show if there is no earlier one. */
  onFailure?: ((error: unknown) => Value) | ((error: unknown) => void)
  /**
   * Called when there is no network. It can return a value as well. Otherwise, the request is repeated when
   * the network is back.
   */
  onOffline?: ((error: unknown) => Value) | ((error: unknown) => void)
}

/** Returns options for data that a page can replace with `substitute`. A toast shows the failure. */
export function tellAndShow<Value>(substitute: Value): FailureOptions<Value> {
  const goOn = (error: unknown) => {
    showFailure(error)
    return substitute
  }
  return { onFailure: goOn, onOffline: goOn }
}

/**
 * Returns options for a request that only prefills a form. If it fails, the form opens empty; without a
 * network, the page waits. Not for stored values: saving the empty form would erase them.
 */
export function orEmptyForm<Value>(emptyForm: Value): FailureOptions<Value> {
  return {
    onFailure(error) {
      console.error(error)
      return emptyForm
    },
  }
}

/** Options for data that the page can do without. Failures are logged, and the owner sees no toast. */
export const ignoreFailures = { onFailure: console.error, onOffline: console.error }

/**
 * A value that a page requests and shows. A reply is ignored if a newer request was sent or the page was
 * closed. If a reload fails, the earlier value stays. If there is no network, the request is repeated when
 * the network is back.
 */
export class Loaded<Value> {
  /** Undefined until the first reply. The page may change it. */
  readonly value = signal<Value | undefined>(undefined)
  readonly progress = signal<Progress>('waiting')
  #lastQuestion = 0

  constructor(
    protected readonly page: Pick<Handle, 'isOpen'>,
    /**
     * Sends the request. It can call `show` with a value to show until the reply, such as the phone's copy.
     */
    private readonly ask: (show: (beforehand: Value) => void) => Promise<Value>,
    private readonly otherwise: FailureOptions<Value> = {},
  ) {}

  get isRequested() {
    return this.#lastQuestion > 0
  }

  /** The value to show. `Paged` returns undefined here while another filter is loading. */
  get shown(): Value | undefined {
    return this.value.value
  }

  /** Sends the request, even if there is a value already. Resolves after the reply or the failure. */
  load = (): Promise<void> => this.#request('waiting')

  async #request(progress: Progress): Promise<void> {
    this.#lastQuestion += 1
    const question = this.#lastQuestion
    const isOvertaken = () => question !== this.#lastQuestion || !this.page.isOpen
    if (this.shown === undefined) this.progress.value = progress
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

  /** Sends the request if none has been sent yet, or if the last one failed. */
  loadIfMissing = () => {
    if (!this.isRequested || ['failed', 'offline'].includes(this.progress.peek())) void this.load()
  }

  /**
   * Reloads the value behind the progress dialog of a change. The old value stays visible, so that the page
   * doesn't scroll. If the reload fails or takes longer than 10 seconds, the value is cleared: the owner must
   * not edit outdated data.
   */
  reloadOrClear = async (): Promise<void> => {
    if (!(await replyInTime(this.load(), true))) this.progress.value = 'offline'
    if (this.progress.peek() !== 'answered') this.value.value = undefined
  }

  /** Clears the value before reloading it, so that the owner can't read or edit outdated data. */
  clearAndReload = (): Promise<void> => {
    this.value.value = undefined
    return this.load()
  }

  async #askWhenConnected(isOvertaken: () => boolean) {
    await network.untilConnected()
    // On a connection without internet, the page says so until a reply comes, and doesn't seem to load again.
    if (!isOvertaken()) await this.#request(isBackEndSilent.peek() ? 'offline' : 'waiting')
  }

  #answer(value: Value) {
    this.value.value = value
    this.progress.value = 'answered'
  }

  #fail(error: unknown) {
    const { onFailure = showFailure, onOffline } = this.otherwise
    const isWaiting = isOffline(error)
    const substitute = isWaiting ? onOffline?.(error) : onFailure(error)
    if (substitute !== undefined) this.#answer(this.value.peek() ?? substitute)
    else this.progress.value = isWaiting ? 'offline' : 'failed'
  }
}
