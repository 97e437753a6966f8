import { Owner } from '../host/owner'
import { ApiFailure } from './api_failure'
import { codeOf } from './envelope'
import { type Fields, formOf } from './form_and_query'
import { knownFailures } from './known_failures'
import { sendRenewed } from './renewed_request'
import type { Body, Reply, Request } from './send'
import { accountingStatuses, outcomeOf } from './status_tables'
import { type Renewal, TokenRenewal } from './token_renewal'

interface CallOptions {
  /** False if the `code` in the reply decides about success, not the HTTP status. */
  isStatusCodeCheck?: boolean
  /** Throws "Refresh In Progress" after a token renewal. The caller then repeats its requests itself. */
  delayedRefresh?: boolean
}

/** For requests whose success depends on the `code` in the reply, not on the HTTP status. */
export const byCode: CallOptions = { isStatusCodeCheck: false }

/**
 * Sends the requests of the books and of digital payments. The methods resolve with the decoded reply, or
 * with undefined if there is no new token. They reject with `knownFailures.noNetwork` if the phone has no
 * network, and with `knownFailures.renewalUnderWay` if the caller has to try again later.
 */
export class AccountingClient {
  /** True while a token renewal is running that this client has started. */
  static get isRenewing(): boolean {
    return renewingFor === Owner.current
  }

  static get(url: string, query?: Fields, options: CallOptions = {}): Promise<unknown> {
    return call({ method: 'GET', url, query }, options)
  }

  /** `query` comes before `body`: the second argument is sent in the URL. */
  static post(url: string, query?: Fields, body?: Body, judged: Pick<CallOptions, 'isStatusCodeCheck'> = {}) {
    return call({ method: 'POST', url, query, body }, judged)
  }

  static put(url: string, body?: Body): Promise<unknown> {
    return call({ method: 'PUT', url, body }, byCode)
  }

  static delete(url: string): Promise<unknown> {
    return call({ method: 'DELETE', url }, byCode)
  }

  static upload(url: string, fields: Fields): Promise<unknown> {
    return call({ method: 'POST', url, body: formOf(fields) }, byCode)
  }
}

let renewingFor: Owner | undefined

async function call(request: Request, judged: CallOptions): Promise<unknown> {
  const isByCode = judged.isStatusCodeCheck === false
  const statusOf = (reply: Reply) => (isByCode ? codeIn(reply) : reply.status)
  const reply = await sendRenewed(request, { statusOf, renew: owner => renew(judged, owner) })
  return reply && outcomeOf(accountingStatuses, statusOf(reply), reply)
}

/**
 * Returns the `code` of a reply. After a crash, the back-end replies with a 500 that has no known code and often
 * isn't JSON. Its code counts as 500 too, since the change may have been made.
 */
function codeIn(reply: Reply): number {
  if (reply.status !== 500) return codeOf(reply.body)
  try {
    const code = codeOf(reply.body)
    return code in accountingStatuses ? code : 500
  } catch {
    return 500
  }
}

async function renew({ delayedRefresh }: CallOptions, owner: Owner): Promise<Renewal> {
  if (renewingFor === owner) throw new ApiFailure(knownFailures.renewalUnderWay)
  const renewals = TokenRenewal.of(owner)
  if (!renewals.running) renewingFor = owner
  try {
    const renewal = await renewals.join()
    if (renewal === 'renewed' && delayedRefresh) throw new ApiFailure(knownFailures.renewalUnderWay)
    return renewal
  } finally {
    if (renewingFor === owner) renewingFor = undefined
  }
}
