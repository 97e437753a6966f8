import type { Owner } from '../host/owner'
import type { Fields } from './form_and_query'
import { sendRenewed } from './renewed_request'
import type { Body, Request } from './send'
import { outcomeOf, posStatuses } from './status_tables'
import { type Renewal, TokenRenewal } from './token_renewal'

/**
 * Sends requests to the back-end. The methods resolve with the decoded reply or reject (see `failureText`).
 * If the phone has no network, the failure has the text `knownFailures.noNetwork`.
 */
export class PosClient {
  static get(url: string, query?: Fields, isAuthorised = true): Promise<unknown> {
    return call({ method: 'GET', url, query }, isAuthorised)
  }

  /** `query` comes before `body`: the second argument is sent in the URL. */
  static post(url: string, query?: Fields, body?: Body): Promise<unknown> {
    return call({ method: 'POST', url, query, body })
  }

  /**
   * Works like `post`, but doesn't fail until the phone has stopped sending the request. For a change that can
   * neither be looked for nor repeated without harm, such as an SMS, and for a change that locks no page.
   */
  static postPatiently(url: string, body?: Body): Promise<unknown> {
    return call({ method: 'POST', url, body, isPatient: true })
  }

  static put(url: string, body?: Body): Promise<unknown> {
    return call({ method: 'PUT', url, body })
  }

  static delete(url: string): Promise<unknown> {
    return call({ method: 'DELETE', url })
  }
}

async function call(request: Request, isAuthorised = true): Promise<unknown> {
  const reply = await sendRenewed(request, { isAuthorised, renew })
  return reply && outcomeOf(posStatuses, reply.status, reply)
}

/** Always repeats the request: even without a new token, the back-end may accept the old one this time. */
async function renew(owner: Owner): Promise<Renewal> {
  await TokenRenewal.of(owner).join()
  return 'renewed'
}
