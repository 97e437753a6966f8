import { preferences } from '../../../platform/preferences'
import { LoggerUtil } from '../logger_util'
import { allOrFirstFailure } from './all_or_first_failure'
import { tokenStorage } from './token_storage'

/**
 * Stores small values that survive a restart of the module. If the phone's storage fails, the methods don't
 * throw: reading returns an empty value, and writing returns false.
 */
export class AppPreference {
  /** Returns undefined if the key was never written, and an empty text if the storage fails. */
  static getValue(key: string): Promise<string | undefined> {
    return orElse('', async () => preferences.get(key))
  }

  static setValue(key: string, value: string): Promise<boolean> {
    return orElse(false, async () => {
      await preferences.set(key, value)
      return true
    })
  }

  static async setResponseJson(key: string, value: object): Promise<boolean> {
    return AppPreference.setValue(key, JSON.stringify(value))
  }

  /** Returns undefined if the value is missing or isn't JSON. */
  static async getResponseJson(key: string): Promise<unknown> {
    try {
      const text = await AppPreference.getValue(key)
      return text === undefined ? undefined : (JSON.parse(text) ?? undefined)
    } catch {
      return undefined
    }
  }

  /** Removes all preferences and the token. If one of the two can't be removed, the other still is. */
  static async clearAllPrefData(): Promise<void> {
    await allOrFirstFailure([preferences.clear(), tokenStorage.remove()])
  }
}

async function orElse<Value>(fallback: Value, work: () => Promise<Value>): Promise<Value> {
  try {
    return await work()
  } catch (error) {
    LoggerUtil.instance.showPrint('custom exception is been obtained')
    console.error(error)
    return fallback
  }
}
