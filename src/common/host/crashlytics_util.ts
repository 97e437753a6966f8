import { reportNonFatal } from '../../platform/crash_reports'
import { FlavorConfiguration } from '../api/configurations/flavor_configuration'

/** Reports that a message to the host has failed, in the production flavor only. Never throws. */
export class CrashlyticsUtil {
  static async recordCrash(reason: string) {
    try {
      if (FlavorConfiguration.config?.isProd) await reportNonFatal('platform_connection', reason)
    } catch (error) {
      console.error(error)
    }
  }
}
