import { JsonKindError } from '../../src/common/api/json_fields.ts'

/** Thrown to refuse a request, with a text that the owner may see. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly body: object = { code: status, message },
  ) {
    super(message)
  }
}

/** Refuses a request that can be read but not carried out. */
export function refuse(message: string): never {
  throw new Refusal(422, message)
}

/** Refuses a request with status 200. Only the code in the body shows the refusal. */
export function refuseByCode(message: string): never {
  throw new Refusal(200, message, { code: 422, message })
}

/** Refuses a request with status 200 and code 403. The books and payments show no other code's message. */
export function refuseWith403(message: string): never {
  throw new Refusal(200, message, { code: 403, message })
}

export function notFound(what: string): never {
  throw new Refusal(404, `${what} not found.`)
}

/** Calls `read`. Refuses the request if a field has the wrong type; the message names the field. */
export function orRefuse<Value>(read: () => Value): Value {
  try {
    return read()
  } catch (error) {
    if (error instanceof JsonKindError || error instanceof SyntaxError) refuse(error.message)
    throw error
  }
}
