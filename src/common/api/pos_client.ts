import { Constants } from '../formats/constants'
import { Owner } from '../host/owner'
import { ApiFailure } from './api_failure'
import type { Fields } from './form_and_query'
import type { Body, Request } from './send'
import { sendSigned } from './signed_request'
import { outcomeOf, posStatuses } from './status_tables'
import { TokenRenewal } from './token_renewal'

/**
 * The point-of-sale data layers' way to the back-end. Each call gives the decoded reply or fails (see
 * `failureText`), with `Constants.internetError` when the phone has no network.
 */
export class PosClient {
  static get(url: string, query?: Fields, isAuthorised = true): Promise<unknown> {
    return call({ method: 'GET', url, query }, isAuthorised)
  }

  /** The query comes before the body: fields given second travel in the URL. */
  static post(url: string, query?: Fields, body?: Body): Promise<unknown> {
    return call({ method: 'POST', url, query, body })
  }

  static put(url: string, body?: Body): Promise<unknown> {
    return call({ method: 'PUT', url, body })
  }

  static delete(url: string): Promise<unknown> {
    return call({ method: 'DELETE', url })
  }
}

async function call(
  request: Request,
  isAuthorised = true,
  owner = Owner.current,
  isRepeat = false,
): Promise<unknown> {
  const renewals = TokenRenewal.of(owner)
  const renewedMeanwhile = renewals.watch()
  const reply = await sendSigned(request, owner, isAuthorised)
  if (reply.status !== 401) return outcomeOf(posStatuses, reply.status, reply)
  if (isRepeat) throw new ApiFailure(Constants.genericError)
  if (!renewedMeanwhile()) await renewals.join()
  return call(request, isAuthorised, owner, true)
}
