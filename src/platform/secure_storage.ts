import { SecureStorage } from '@aparajita/capacitor-secure-storage'

interface Write {
  value: string
  done: Promise<unknown>
}

/**
 * The last write of this run, by key: the same token comes with every request, and the phone takes its time to encrypt.
 * A failed write stays here as well, for `get`.
 */
const writes = new Map<string, Write>()

/** One small text that only this app can read. */
export class ProtectedText {
  constructor(readonly key: string) {}

  /**
   * Returns the text that was set in this run if the phone fails to encrypt or to decrypt it. Undefined if none was set,
   * for example after the phone was restored from a backup.
   */
  async get(): Promise<string | undefined> {
    const kept = await this.#read().catch(() => null)
    return kept ?? writes.get(this.key)?.value
  }

  async set(value: string) {
    let write = writes.get(this.key)
    if (write?.value !== value) {
      write = { value, done: SecureStorage.setItem(this.key, value) }
      writes.set(this.key, write)
    }
    await write.done
  }

  async remove() {
    writes.delete(this.key)
    try {
      await SecureStorage.removeItem(this.key)
    } catch (error) {
      if ((await this.get()) !== undefined) throw error
    }
  }

  /** Throws after a failed write as well: the phone may still hold an older text. */
  async #read(): Promise<string | null> {
    await writes.get(this.key)?.done
    return SecureStorage.getItem(this.key)
  }
}
