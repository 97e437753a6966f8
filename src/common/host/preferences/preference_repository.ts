import { PlatformConnection } from '../platform_connection'
import { AppPreference } from './app_preference'
import { tokenStorage } from './token_storage'

export class PreferenceRepository {
  /** Stores the token. A failure is only logged, since the host has the token too. */
  static async setUserJWT(token: string): Promise<void> {
    await tokenStorage.set(token).catch(error => console.error(error))
  }

  static getUserJWT(): Promise<string | undefined> {
    return tokenStorage.get()
  }

  static setVersionCode(version: string): Promise<boolean> {
    return AppPreference.setValue('version', version)
  }

  /** Returns the id that the host has stored in the preferences. If there is none, asks the host. */
  static async getUserId(): Promise<string | undefined> {
    const stored = await AppPreference.getValue('user_id')
    if (stored) return stored
    const answer = await new PlatformConnection().getData('get_user_id')
    return typeof answer === 'string' && answer ? answer : undefined
  }
}
