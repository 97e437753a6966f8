const pause = 2000

/** Accepts a tap only if the last accepted one was at least two seconds ago. */
export class TapGuard {
  #lastPassed = Number.NEGATIVE_INFINITY

  /** `now` must not jump when the phone's clock is corrected, as `Date.now` does. */
  constructor(private readonly now = () => performance.now()) {}

  isRedundantClick(): boolean {
    if (this.now() - this.#lastPassed < pause) return true
    this.#lastPassed = this.now()
    return false
  }
}
