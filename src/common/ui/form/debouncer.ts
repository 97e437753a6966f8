/** Calls `act` when the owner stops typing. Call `restart` at each key, and `cancel` when the page closes. */
export class Debouncer {
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(
    private readonly act: () => void,
    private readonly milliseconds = 500,
  ) {}

  restart() {
    this.cancel()
    this.#timer = setTimeout(this.act, this.milliseconds)
  }

  cancel() {
    clearTimeout(this.#timer)
  }
}
