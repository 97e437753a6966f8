import type { PlatformConnection } from '../../host/platform_connection'
import { PreferenceRepository } from '../../host/preferences/preference_repository'

export class VersionConfig {
  /** Stores the version code in the preferences, where the host reads it. */
  static async configVersion(connection: PlatformConnection) {
    const version = await connection.getVersionCode()
    await PreferenceRepository.setVersionCode(version ?? '300600')
  }
}
