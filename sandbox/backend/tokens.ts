import { expiryOf, makeToken } from '../token.ts'
import type { ApiRequest } from './api_request.ts'
import { Refusal } from './refuse.ts'
import { type Routes, withoutToken } from './routes.ts'

const hour = 3600

/** Renews any token that the sandbox has issued, even an expired one. */
export const tokens: Routes = {
  'GET v3/token/refresh': withoutToken(call => {
    if (expiryOf(bearerOf(call)) === undefined) throw new Refusal(401, 'Unauthorized')
    return { code: 200, message: 'Successful', token: makeToken(hour) }
  }),
}

export function checkToken(call: ApiRequest) {
  const end = expiryOf(bearerOf(call))
  if (end === undefined || end * 1000 <= Date.now()) throw new Refusal(401, 'Unauthorized')
}

function bearerOf(call: ApiRequest) {
  return call.headers.get('authorization')?.replace(/^Bearer /, '') ?? ''
}
