/** Calls `act` when the owner stops typing. Call `begin` at each key, and `end` when the page closes. */
export class TypingPause {
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(
    private readonly act: () => void,
    private readonly milliseconds = 500,
  ) {}

  begin() {
    this.end()
    this.#timer = setTimeout(this.act, this.milliseconds)
  }

  end() {
    clearTimeout(this.#timer)
  }
}
