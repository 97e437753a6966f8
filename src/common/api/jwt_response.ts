import { JsonFields } from './json_fields'
import { readNormalResponse } from './normal_response'

export type JWTResponse = ReturnType<typeof readJWTResponse>

export function readJWTResponse(json: unknown) {
  return { ...readNormalResponse(json), token: new JsonFields(json).text('token') }
}
