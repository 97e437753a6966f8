import { Preferences } from '@capacitor/preferences'

/** The host uses the same group: it writes "user_id" and reads "version". */
const group = 'ledgrin_business'

let configured: Promise<void> | undefined

function configureGroup() {
  configured ??= Preferences.configure({ group })
  return configured
}

/** Small texts by key that survive a restart of the module. */
export const preferences = {
  async get(key: string): Promise<string | undefined> {
    await configureGroup()
    return (await Preferences.get({ key })).value ?? undefined
  },
  async set(key: string, value: string) {
    await configureGroup()
    await Preferences.set({ key, value })
  },
  async clear() {
    await configureGroup()
    await Preferences.clear()
  },
}
