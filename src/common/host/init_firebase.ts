import { onUncaughtError, reportNonFatal } from '../../platform/crash_reports'
import { FlavorConfiguration } from '../api/configurations/flavor_configuration'

/**
 * Reports uncaught errors, in the production flavor only. The host sets up the reporting service, and can
 * turn it off.
 */
export function initFirebase() {
  if (!FlavorConfiguration.config?.isProd) return
  onUncaughtError(error => {
    const { message, stack } = error instanceof Error ? error : { message: String(error), stack: '' }
    // A failed report must not become an uncaught error itself.
    reportNonFatal(message, stack ?? '').catch(failure => console.error(failure))
  })
}
