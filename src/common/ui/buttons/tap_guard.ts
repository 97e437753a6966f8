const pause = 2000

/** Lets a tap through only when two whole seconds have gone by since the last one it let through. */
export class TapGuard {
  #lastPassed: number | undefined

  /** The clock must not jump when the phone's time is corrected. */
  constructor(private readonly now = () => performance.now()) {}

  isRedundantClick(): boolean {
    const time = this.now()
    if (this.#lastPassed !== undefined && time - this.#lastPassed < pause) return true
    this.#lastPassed = time
    return false
  }
}
