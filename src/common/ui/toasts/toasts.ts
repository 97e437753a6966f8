import { signal } from '@preact/signals'
import { failureText } from '../../api/api_failure'

type ToastKind = 'error' | 'low-error' | 'warning' | 'info' | 'success' | 'plain' | 'low' | 'snack-bar'

export interface Toast {
  id: number
  kind: ToastKind
  message: string
  /** Milliseconds for which the toast is visible. */
  duration: number
  /** The value of `performance.now()` when the toast appeared. */
  shownAt: number
}

const shownFor: Record<ToastKind, number> = {
  error: 3000,
  'low-error': 3000,
  warning: 2000,
  info: 2000,
  success: 3000,
  plain: 3500,
  low: 2000,
  'snack-bar': 4000,
}

/** Milliseconds. A message that stays longer would hide the counter's keys from an owner who goes on selling. */
const longestDuration = 10_000

/** Short messages, most of them in the middle of the screen. A new one doesn't replace the earlier ones. */
class Toasts {
  readonly toasts = signal<readonly Toast[]>([])
  #lastId = 0

  showError = (message: string) => this.#show('error', message)
  /** Shows an error near the lower edge, so that it doesn't cover a picture. */
  showLowError = (message: string) => this.#show('low-error', message)
  showWarning = (message: string) => this.#show('warning', message)
  showInfo = (message: string) => this.#show('info', message)
  showSuccess = (message: string) => this.#show('success', message)
  /** Shows a message at the left edge. */
  showPlain = (message: string) => this.#show('plain', message)
  /** Shows a few words near the lower edge. */
  showLow = (message: string) => this.#show('low', message)
  /** Shows a message just above the button of a page. */
  showSnackBar = (message: string) => this.#show('snack-bar', message)

  #show(kind: ToastKind, message: string) {
    if (!message) return
    this.#lastId += 1
    // A message about several sales takes longer to read.
    const duration = Math.min(shownFor[kind] * message.split('\n').length, longestDuration)
    const toast = { id: this.#lastId, kind, message, duration, shownAt: performance.now() }
    this.toasts.value = [...this.toasts.peek(), toast]
    setTimeout(() => {
      this.toasts.value = this.toasts.peek().filter(other => other !== toast)
    }, toast.duration)
  }
}

export const toasts = new Toasts()

/** Shows the owner what went wrong. `failureText` hides details that only developers understand. */
export function showFailure(error: unknown): void {
  toasts.showError(failureText(error))
}
