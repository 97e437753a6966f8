/** Lets a tap through only when a whole pause has gone by since the last one it let through. */
export class TapGuard {
  #lastPassed: number | undefined

  /** The clock must not jump when the phone's time is corrected. */
  constructor(
    private readonly now = () => performance.now(),
    private readonly pause = 2000,
  ) {}

  isRedundantClick(): boolean {
    const time = this.now()
    if (this.#lastPassed !== undefined && time - this.#lastPassed < this.pause) return true
    this.#lastPassed = time
    return false
  }
}
