import type { PlatformConnection } from '../../host/platform_connection'
import { AppConfig } from './app_config'

export class FlavorConfiguration {
  /** Undefined until the host has sent the flavor, when the module starts. */
  static config: AppConfig | undefined

  static async configFlavor(connection: PlatformConnection) {
    const flavor = await connection.getData('get_flavor')
    FlavorConfiguration.config = AppConfig.fromData(typeof flavor === 'string' ? flavor : undefined)
  }
}
