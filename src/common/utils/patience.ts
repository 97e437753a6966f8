/** A time limit that several questions in a row share. */
export class Patience {
  readonly #over: Promise<undefined>
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(milliseconds: number) {
    this.#over = new Promise(resolve => {
      this.#timer = setTimeout(resolve, milliseconds, undefined)
    })
  }

  /** The answer, or nothing when the time is over first. */
  wait<Answer>(answer: Promise<Answer>): Promise<Answer | undefined> {
    return Promise.race([answer, this.#over])
  }

  end() {
    clearTimeout(this.#timer)
  }
}
