import { Owner } from '../host/owner'
import { hostTimeLimit } from '../host/platform_connection'
import { PreferenceRepository } from '../host/preferences/preference_repository'
import { withTimeLimit } from '../host/time_limit'
import { ApiFailure, NoReply, ServerError } from './api_failure'
import { knownFailures } from './known_failures'
import { requestHeaders } from './request_headers'
import { type Body, type Request, send } from './send'

/**
 * The oldest client; new requests don't use it. It sends the stored token, even if that has expired, and
 * accepts every 2xx status. Callers check the token first, with `StoredToken`.
 */
export class StoredTokenClient {
  static get(url: string, isAuthorised: boolean): Promise<unknown> {
    return call({ method: 'GET', url }, isAuthorised)
  }

  static post(url: string, body: Body): Promise<unknown> {
    return call({ method: 'POST', url, body })
  }

  static delete(url: string): Promise<unknown> {
    return call({ method: 'DELETE', url })
  }
}

async function call(request: Request, isAuthorised = true): Promise<unknown> {
  const reply = await send(request, Owner.current, headersOf(isAuthorised), 'follow')
  if (!reply.isFromBackEnd) throw new NoReply(knownFailures.generic)
  if (reply.status === 500) throw new ServerError(knownFailures.generic)
  if (!reply.isSuccess) throw new ApiFailure(knownFailures.generic)
  return reply.body
}

async function headersOf(isAuthorised: boolean) {
  const token = isAuthorised ? await PreferenceRepository.getUserJWT() : ''
  return withTimeLimit(hostTimeLimit, limit => requestHeaders(token, isAuthorised, limit))
}
