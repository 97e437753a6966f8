import { Preferences } from '@capacitor/preferences'

/** The host uses the same group: it writes "user_id" and reads "version". */
const group = 'ledgrin_business'

let configured: Promise<void> | undefined

function inOurGroup() {
  configured ??= Preferences.configure({ group })
  return configured
}

/** Small texts by key that survive a restart of the module. */
export const preferences = {
  async get(key: string): Promise<string | undefined> {
    await inOurGroup()
    return (await Preferences.get({ key })).value ?? undefined
  },
  async set(key: string, value: string) {
    await inOurGroup()
    await Preferences.set({ key, value })
  },
  async clear() {
    await inOurGroup()
    await Preferences.clear()
  },
}
