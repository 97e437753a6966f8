import { JsonFields, JsonKindError } from './json_fields'

export type Envelope = ReturnType<typeof readEnvelope>

/** The envelope of most replies. Its code is the back-end's own status, which can differ from that of HTTP. */
export function readEnvelope(json: unknown) {
  const fields = new JsonFields(json)
  return { message: fields.text('message'), code: fields.int('code') }
}

/** The code of a reply that is judged by it, and therefore has to carry one. */
export function codeOf(json: unknown): number {
  const code = new JsonFields(json).int('code')
  if (code === undefined) throw new JsonKindError('code', 'a whole number')
  return code
}
