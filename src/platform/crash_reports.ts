import { FirebaseCrashlytics } from '@capacitor-firebase/crashlytics'

/** Reports an error that didn't stop the module. The report has no stack trace of its own. */
export async function reportNonFatal(message: string, reason: string) {
  await FirebaseCrashlytics.recordException({
    message,
    keysAndValues: [{ key: 'reason', value: reason, type: 'string' }],
  })
}

/** Calls `listener` for every uncaught error. */
export function onUncaughtError(listener: (error: unknown) => void) {
  window.addEventListener('error', event => listener(event.error ?? event.message))
  window.addEventListener('unhandledrejection', event => listener(event.reason))
}
