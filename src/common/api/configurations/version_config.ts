import type { PlatformConnection } from '../../host/platform_connection'
import { PreferenceRepository } from '../../host/preferences/preference_repository'

export class VersionConfig {
  /** Leaves the version code where the host can read it. */
  static async configVersion(connection: PlatformConnection) {
    const version = await connection.getVersionCode()
    await PreferenceRepository.setVersionCode(version ?? '300600')
  }
}
