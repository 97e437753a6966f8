import { Owner } from '../host/owner'
import { ApiFailure } from './api_failure'
import { knownFailures } from './known_failures'
import { network } from './network'
import { StoredToken } from './stored_token'

/** Sends a request of `StoredTokenClient` with a valid token. Throws if there is no token or no network. */
export async function withValidToken<Reply>(request: () => Promise<Reply>): Promise<Reply> {
  const owner = Owner.current
  await network.assertOnline()
  const isThere = await StoredToken.ensureValid()
  owner.assertSignedIn()
  if (!isThere) throw new ApiFailure(knownFailures.generic)
  return request()
}
