/** Runs `work` with one time limit for all its questions to the host. */
export async function withPatience<Value>(
  milliseconds: number,
  work: (patience: Patience) => Promise<Value>,
): Promise<Value> {
  const patience = new Patience(milliseconds)
  try {
    return await work(patience)
  } finally {
    patience.end()
  }
}

/** A time limit for several questions in a row. */
export class Patience {
  readonly #over: Promise<undefined>
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(milliseconds: number) {
    this.#over = new Promise(resolve => {
      this.#timer = setTimeout(resolve, milliseconds, undefined)
    })
  }

  /** Resolves with the answer, or with undefined when the time is over. */
  wait<Answer>(answer: Promise<Answer>): Promise<Answer | undefined> {
    return Promise.race([answer, this.#over])
  }

  end() {
    clearTimeout(this.#timer)
  }
}
