import { pathPattern } from './routes.ts'

/** The answer that a test has prepared for the next matching requests, in place of the shop's own. */
export interface PreparedAnswer {
  method?: string
  /** The path of the requests, such as `pos/v1/products`. `*` matches anything. */
  path: string
  /** 200 if only a body is given. 0 breaks the connection before the request reaches the shop. */
  status?: number
  /** A text is sent as it is, anything else as JSON. */
  body?: unknown
  /** Milliseconds of delay before the answer. With only a delay, the shop acts at once but answers late. */
  delay?: number
  /**
   * True if the shop acts on the request, but its answer is lost. The connection then breaks, or `status` is
   * returned, as by a proxy in front of the shop.
   */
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
