/** Runs `work` with one time limit for all its questions to the host. */
export async function withTimeLimit<Value>(
  milliseconds: number,
  work: (limit: TimeLimit) => Promise<Value>,
): Promise<Value> {
  const limit = new TimeLimit(milliseconds)
  try {
    return await work(limit)
  } finally {
    limit.end()
  }
}

/** A time limit for several questions in a row. */
export class TimeLimit {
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
