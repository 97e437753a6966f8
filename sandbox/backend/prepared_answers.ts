import { pathPattern } from './routes.ts'

/** What a test asks of the next matching requests, in place of the shop's own answer. */
export interface PreparedAnswer {
  method?: string
  /** As in `pos/v1/products`; `*` matches anything. */
  path: string
  /** Absent with a body: 200. 0 cuts the line before the shop has heard the request. */
  status?: number
  /** A text goes out as it is, anything else as JSON. */
  body?: unknown
  /** Milliseconds that the answer is held back. Alone, the shop acts at once and answers late. */
  delay?: number
  /** The shop acts, and the line breaks in the middle of its answer. With a status, what stands before the shop answers that. */
  isLost?: boolean
  times?: number
}

export class PreparedAnswers {
  #waiting: PreparedAnswer[] = []

  add(answer: PreparedAnswer) {
    this.#waiting.push({ ...answer, times: answer.times ?? 1 })
  }

  take(method: string, path: string): PreparedAnswer | undefined {
    const found = this.#waiting.find(
      answer => (answer.method ?? method).toUpperCase() === method && pathPattern(answer.path).test(path),
    )
    if (found) {
      found.times! -= 1
      if (found.times! <= 0) this.#waiting = this.#waiting.filter(other => other !== found)
    }
    return found
  }
}
