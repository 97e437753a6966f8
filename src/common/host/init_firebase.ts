import { onUncaughtError, reportNonFatal } from '../../platform/crash_reports'
import { FlavorConfiguration } from '../api/configurations/flavor_configuration'

/**
 * Reports what nobody caught, in the production flavor only. The service itself is set up by the host, which also
 * holds its switch.
 */
export function initFirebase() {
  if (!FlavorConfiguration.config?.isProd) return
  onUncaughtError(error => {
    const { message, stack } = error instanceof Error ? error : { message: String(error), stack: '' }
    // A failed report must not become an uncaught error itself.
    reportNonFatal(message, stack ?? '').catch(failure => console.error(failure))
  })
}
