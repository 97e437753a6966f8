import type { Owner } from '../host/owner'
import type { Fields } from './form_and_query'
import { sendRenewed } from './renewed_request'
import type { Body, Request } from './send'
import { outcomeOf, posStatuses } from './status_tables'
import { type Renewal, TokenRenewal } from './token_renewal'

/**
 * The point-of-sale data layers' way to the back-end. Each call gives the decoded reply or fails (see
 * `failureText`), with `knownFailures.noNetwork` when the phone has no network.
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

async function call(request: Request, isAuthorised = true): Promise<unknown> {
  const reply = await sendRenewed(request, { isAuthorised, renew })
  return reply && outcomeOf(posStatuses, reply.status, reply)
}

/** Tries again in any case: the back-end may have thought better of the old token. */
async function renew(owner: Owner): Promise<Renewal> {
  await TokenRenewal.of(owner).join()
  return 'renewed'
}
