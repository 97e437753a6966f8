import { Owner } from '../host/owner'
import { ApiFailure } from './api_failure'
import { knownFailures } from './known_failures'
import type { Reply, Request } from './send'
import { sendSigned } from './signed_request'
import { type Renewal, TokenRenewal } from './token_renewal'

interface Way {
  isAuthorised?: boolean
  /** Where the outcome stands; without it, the HTTP status tells. */
  statusOf?: (reply: Reply) => number
  /** Gets a new token, unless another request has got one meanwhile. */
  renew: (owner: Owner) => Promise<Renewal>
}

/** Sends a signed request. One whose token has run out goes out once more with a new one; nothing without any. */
export async function sendRenewed(
  request: Request,
  { isAuthorised, statusOf = reply => reply.status, renew }: Way,
): Promise<Reply | undefined> {
  const owner = Owner.current
  const renewedMeanwhile = TokenRenewal.of(owner).watch()
  const reply = await sendSigned(request, owner, isAuthorised)
  if (statusOf(reply) !== 401) return reply
  const renewal = renewedMeanwhile() ?? (await renew(owner))
  if (renewal !== 'renewed') return undefined
  const repeated = await sendSigned(request, owner, isAuthorised)
  if (statusOf(repeated) === 401) throw new ApiFailure(knownFailures.generic)
  return repeated
}
