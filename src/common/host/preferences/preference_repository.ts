import { PlatformConnection } from '../platform_connection'
import { AppPreference } from './app_preference'
import { cachedToken } from './cached_token'

export class PreferenceRepository {
  /** A token that can't be kept is no error: the host has it too. */
  static async setUserJWT(token: string): Promise<void> {
    await cachedToken.set(token).catch(error => console.error(error))
  }

  static getUserJWT(): Promise<string | undefined> {
    return cachedToken.get()
  }

  static setVersionCode(version: string): Promise<boolean> {
    return AppPreference.setValue('version', version)
  }

  /** The host leaves the user's id among the preferences; one that has not is asked. */
  static async getUserId(): Promise<string | undefined> {
    const stored = await AppPreference.getValue('user_id')
    if (stored) return stored
    const answer = await new PlatformConnection().getData('get_user_id')
    return typeof answer === 'string' && answer ? answer : undefined
  }
}
