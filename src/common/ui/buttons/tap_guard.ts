/** Lets a tap through only when a whole pause has gone by since the last one it let through. */
export class TapGuard {
  #lastPassed: number | undefined

  /** The clock must not jump when the phone's time is corrected. */
  constructor(
    private readonly now = () => performance.now(),
    private readonly pause = 2000,
  ) {}

  /** For a tap that heeds the pause and doesn't begin one. */
  get isPausing(): boolean {
    return this.#lastPassed !== undefined && this.now() - this.#lastPassed < this.pause
  }

  isRedundantClick(): boolean {
    if (this.isPausing) return true
    this.#lastPassed = this.now()
    return false
  }
}
