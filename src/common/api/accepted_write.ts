import { Refusal } from './api_failure'
import { isJsonObject, JsonFields } from './json_fields'
import { knownFailures } from './known_failures'

/**
 * The answer to a change that was asked for. The back-end can refuse one in the answer's own `code` although the
 * request itself went well.
 */
export function acceptedWrite(answer: unknown): JsonFields {
  const fields = new JsonFields(answer)
  const { message } = fields.json
  if (isRefusedByCode(fields.json))
    throw new Refusal(typeof message === 'string' && message ? message : knownFailures.generic)
  return fields
}

/** For callers that get the answer itself and look at its code. */
export function isRefusedByCode(answer: unknown): boolean {
  const code = isJsonObject(answer) ? answer.code : undefined
  return code != null && !(Number(code) >= 200 && Number(code) <= 299)
}
