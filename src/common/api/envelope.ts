import { JsonFields, JsonKindError } from './json_fields'

export type Envelope = ReturnType<typeof readEnvelope>

/** Reads the fields of most replies. The back-end's own `code` may differ from the HTTP status. */
export function readEnvelope(json: unknown) {
  const fields = new JsonFields(json)
  return { message: fields.text('message'), code: fields.int('code') }
}

/** Returns the `code` of a reply. Throws if it is missing, for requests whose success depends on it. */
export function codeOf(json: unknown): number {
  const code = new JsonFields(json).int('code')
  if (code === undefined) throw new JsonKindError('code', 'a whole number')
  return code
}
