import { Constants } from '../formats/constants'
import { Refusal } from './api_failure'
import { JsonFields } from './json_fields'

/**
 * The answer to a change that was asked for. The back-end can refuse one in the answer's own `code` although the
 * request itself went well.
 */
export function acceptedWrite(answer: unknown): JsonFields {
  const fields = new JsonFields(answer)
  const { code, message } = fields.json
  const isRefused = code != null && !(Number(code) >= 200 && Number(code) <= 299)
  if (isRefused) throw new Refusal(typeof message === 'string' && message ? message : Constants.genericError)
  return fields
}
