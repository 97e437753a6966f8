import { JsonFields, JsonKindError } from './json_fields'

export type NormalResponse = ReturnType<typeof readNormalResponse>

/** The envelope of most replies. Its code is the back-end's own status, which can differ from that of HTTP. */
export function readNormalResponse(json: unknown) {
  const fields = new JsonFields(json)
  return { message: fields.text('message'), code: fields.int('code') }
}

/** The code of a reply that is judged by it, and therefore has to carry one. */
export function codeOf(json: unknown): number {
  const code = new JsonFields(json).int('code')
  if (code === undefined) throw new JsonKindError('code', 'a whole number')
  return code
}
