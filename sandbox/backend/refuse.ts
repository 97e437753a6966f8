import { JsonKindError } from '../../src/common/api/json_fields.ts'

/** An answer outside 200 to 299, with the text that the shop owner may see. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly body: object = { code: status, message },
  ) {
    super(message)
  }
}

/** The request can be read, but what it asks for can't be done. */
export function refuse(message: string): never {
  throw new Refusal(422, message)
}

/** The request itself goes well: the refusal stands in the answer. */
export function refuseByCode(message: string): never {
  throw new Refusal(200, message, { code: 422, message })
}

/** Likewise, for the accounting book and the payment pages: no other code lets its message through to the owner. */
export function forbid(message: string): never {
  throw new Refusal(200, message, { code: 403, message })
}

export function notFound(what: string): never {
  throw new Refusal(404, `${what} not found.`)
}

/** Runs a reading; what is of the wrong kind is refused by name. */
export function orRefuse<Value>(read: () => Value): Value {
  try {
    return read()
  } catch (error) {
    if (error instanceof JsonKindError || error instanceof SyntaxError) refuse(error.message)
    throw error
  }
}
