import { FirebaseCrashlytics } from '@capacitor-firebase/crashlytics'

/** A report that did not end the module, with no stack trace of its own. */
export async function reportNonFatal(message: string, reason: string) {
  await FirebaseCrashlytics.recordException({
    message,
    keysAndValues: [{ key: 'reason', value: reason, type: 'string' }],
  })
}
