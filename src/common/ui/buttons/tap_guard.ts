const pause = 2000

/** Lets a tap through only when two seconds have gone by since the last one it let through. */
export class TapGuard {
  #lastPassed = Number.NEGATIVE_INFINITY

  /** The clock must not jump when the phone's time is corrected. */
  constructor(private readonly now = () => performance.now()) {}

  isRedundantClick(): boolean {
    if (this.now() - this.#lastPassed < pause) return true
    this.#lastPassed = this.now()
    return false
  }
}
