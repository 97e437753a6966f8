import { FirebaseCrashlytics } from '@capacitor-firebase/crashlytics'

/** A report that did not end the module, with no stack trace of its own. */
export async function reportNonFatal(message: string, reason: string) {
  await FirebaseCrashlytics.recordException({
    message,
    keysAndValues: [{ key: 'reason', value: reason, type: 'string' }],
  })
}

/** Hears of every error that nobody caught. */
export function onUncaughtError(listener: (error: unknown) => void) {
  window.addEventListener('error', event => listener(event.error ?? event.message))
  window.addEventListener('unhandledrejection', event => listener(event.reason))
}
