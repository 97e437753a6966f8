import { Owner } from '../host/owner'
import { ApiFailure } from './api_failure'
import { sendWithHostToken } from './host_token_request'
import { knownFailures } from './known_failures'
import type { Reply, Request } from './send'
import { type Renewal, TokenRenewal } from './token_renewal'

interface RenewalOptions {
  isAuthorised?: boolean
  /** Returns the status that counts. Default: the HTTP status. */
  statusOf?: (reply: Reply) => number
  /** Gets a new token. Not called if another request has renewed the token in the meantime. */
  renew: (owner: Owner) => Promise<Renewal>
}

/**
 * Sends a signed request. If its token has expired, renews the token and sends the request again. Returns
 * undefined if there is no new token.
 */
export async function sendRenewed(
  request: Request,
  { isAuthorised, statusOf = reply => reply.status, renew }: RenewalOptions,
): Promise<Reply | undefined> {
  const owner = Owner.current
  const renewedMeanwhile = TokenRenewal.of(owner).watch()
  const reply = await sendWithHostToken(request, owner, isAuthorised)
  if (statusOf(reply) !== 401) return reply
  const renewal = renewedMeanwhile() ?? (await renew(owner))
  if (renewal !== 'renewed') return undefined
  const repeated = await sendWithHostToken(request, owner, isAuthorised)
  if (statusOf(repeated) === 401) throw new ApiFailure(knownFailures.generic)
  return repeated
}
