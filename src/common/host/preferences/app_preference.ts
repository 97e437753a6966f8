import { preferences } from '../../../platform/preferences'
import { LoggerUtil } from '../logger_util'
import { allOrFirstFailure } from './all_or_first_failure'
import { cachedToken } from './cached_token'

/**
 * Small values that outlive the module. A store that fails is never an error for the caller: a read gives its value
 * for "nothing", a write gives false.
 */
export class AppPreference {
  /** Nothing for a key that was never written, the empty text when the store fails. */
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

  /** Nothing when the text under the key isn't JSON. */
  static async getResponseJson(key: string): Promise<unknown> {
    try {
      const text = await AppPreference.getValue(key)
      return text === undefined ? undefined : (JSON.parse(text) ?? undefined)
    } catch {
      return undefined
    }
  }

  /** Removes every preference and the token. What can't be removed doesn't keep the rest. */
  static async clearAllPrefData(): Promise<void> {
    await allOrFirstFailure([preferences.clear(), cachedToken.remove()])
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
