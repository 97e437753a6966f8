import { PlatformConnection } from '../host/platform_connection'

export class CommonRepositoryMethods {
  /** The host logs the user out; nothing is cleared here. */
  logout(): Promise<void> {
    return new PlatformConnection().navigateWithoutData('logout_from_app')
  }
}
