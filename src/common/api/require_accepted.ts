import { Refusal } from './api_failure'
import { isJsonObject, JsonFields } from './json_fields'
import { knownFailures } from './known_failures'

/**
 * Returns the reply to a change, or throws if the change was refused. The back-end may refuse it in the
 * `code` of the reply although the HTTP status is a success.
 */
export function requireAccepted(answer: unknown): JsonFields {
  const fields = new JsonFields(answer)
  const { message } = fields.json
  if (isRefusedByCode(fields.json))
    throw new Refusal(typeof message === 'string' && message ? message : knownFailures.generic)
  return fields
}

/** Returns true if the reply has a `code` that isn't a success. */
export function isRefusedByCode(answer: unknown): boolean {
  const code = isJsonObject(answer) ? answer.code : undefined
  return code != null && !(Number(code) >= 200 && Number(code) <= 299)
}
