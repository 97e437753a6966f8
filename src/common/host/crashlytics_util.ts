import { reportNonFatal } from '../../platform/crash_reports'
import { FlavorConfiguration } from '../api/configurations/flavor_configuration'

/** Records what went wrong at the bridge, in the production flavor only. Never fails. */
export class CrashlyticsUtil {
  static async recordCrash(reason: string) {
    try {
      if (FlavorConfiguration.config?.isProd) await reportNonFatal('platform_connection', reason)
    } catch (error) {
      console.error(error)
    }
  }
}
