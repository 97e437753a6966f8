import { SecureStoragePlugin } from 'capacitor-secure-storage-plugin'

/** What this run has written: the phone takes its time to encrypt, and the same token comes with every request. */
const written = new Map<string, string>()

/** One small text that only this app can read. */
export class ProtectedText {
  constructor(readonly key: string) {}

  /** The plugin rejects a key that it doesn't hold. */
  async get(): Promise<string | undefined> {
    return SecureStoragePlugin.get({ key: this.key }).then(
      ({ value }) => value,
      () => undefined,
    )
  }

  async set(value: string) {
    if (written.get(this.key) === value) return
    await SecureStoragePlugin.set({ key: this.key, value })
    written.set(this.key, value)
  }

  async remove() {
    written.delete(this.key)
    try {
      await SecureStoragePlugin.remove({ key: this.key })
    } catch (error) {
      if ((await this.get()) !== undefined) throw error
    }
  }
}
