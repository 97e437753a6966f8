import { JsonFields } from './json_fields'
import { type NormalResponse, readNormalResponse } from './normal_response'

export interface JWTResponse extends NormalResponse {
  token?: string
}

export function readJWTResponse(json: unknown): JWTResponse {
  return { ...readNormalResponse(json), token: new JsonFields(json).text('token') }
}
