import { PlatformConnection } from '../host/platform_connection'
import { ApiFailure, Refusal, ServerError } from './api_failure'
import { isJsonObject } from './json_fields'
import { knownFailures } from './known_failures'
import type { Reply } from './send'

type Outcome = (reply: Reply) => unknown
type StatusTable = { readonly [status: number]: Outcome }

/** Returns the reply's body or throws, depending on the status. `sendRenewed` has already handled a 401. */
export function outcomeOf(table: StatusTable, status: number, reply: Reply): unknown {
  return (table[status] ?? failsWith('Unknown Error!'))(reply)
}

const body: Outcome = reply => reply.body

const inCommon: StatusTable = {
  200: body,
  201: body,
  404: refusedWithMessage('Not Found Error!'),
  429: () => {
    void new PlatformConnection().sendSignal('logout_from_app')
  },
  500: failsWith('Server Error!', ServerError),
}

export const posStatuses: StatusTable = {
  ...inCommon,
  400: refusedWithMessage(knownFailures.generic),
  403: failsWith('403'),
  422: refusedWithMessage('422'),
}

export const accountingStatuses: StatusTable = { ...inCommon, 403: bodyWithCode(403) }

/** Returns the body with a `code`, even if the back-end sent none: callers recognise a refusal by that. */
function bodyWithCode(code: number): Outcome {
  return ({ body }) => (isJsonObject(body) ? { ...body, code: body.code ?? code } : body)
}

function failsWith(text: string, Kind = ApiFailure): Outcome {
  return () => {
    throw new Kind(text)
  }
}

function refusedWithMessage(otherwise: string): Outcome {
  return ({ body }) => {
    const message = isJsonObject(body) ? body.message : undefined
    throw new Refusal(typeof message === 'string' ? message : otherwise)
  }
}
