import { Owner } from '../host/owner'
import type { Patience } from '../host/patience'
import { PlatformConnection } from '../host/platform_connection'
import { PreferenceRepository } from '../host/preferences/preference_repository'

/** The host's token. It is never looked into: only an answer 401 tells that it has run out. */
export class HostToken {
  /** An empty answer of the host counts; without any answer the last token does. */
  static async get(patience?: Patience): Promise<string | undefined> {
    const owner = Owner.current
    const token = await new PlatformConnection().getData('get_jwt', patience)
    if (typeof token !== 'string') return PreferenceRepository.getUserJWT()
    if (token && !owner.hasLeft) await PreferenceRepository.setUserJWT(token)
    return token
  }
}
