import { Owner } from '../host/owner'
import { ApiFailure } from './api_failure'
import { KeptToken } from './kept_token'
import { knownFailures } from './known_failures'
import { network } from './network'

/** Sends a request of `KeptTokenClient` with a valid token. Throws if there is no token or no network. */
export async function withValidToken<Reply>(request: () => Promise<Reply>): Promise<Reply> {
  const owner = Owner.current
  await network.insist()
  const isThere = await KeptToken.makeSure()
  owner.insist()
  if (!isThere) throw new ApiFailure(knownFailures.generic)
  return request()
}
