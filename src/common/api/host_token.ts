import { Owner } from '../host/owner'
import { PlatformConnection } from '../host/platform_connection'
import { PreferenceRepository } from '../host/preferences/preference_repository'
import type { TimeLimit } from '../host/time_limit'

/** The host's token. `sendRenewed` doesn't check its expiry time, but renews it after a 401 reply. */
export class HostToken {
  /** Returns the host's token, even an empty one. If the host doesn't answer, returns the stored token. */
  static async get(limit?: TimeLimit): Promise<string | undefined> {
    const owner = Owner.current
    const token = await new PlatformConnection().getData('get_jwt', limit)
    if (typeof token !== 'string') return PreferenceRepository.getUserJWT()
    if (token && !owner.hasSignedOut) await PreferenceRepository.setUserJWT(token)
    return token
  }
}
