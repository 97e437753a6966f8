import { SecureStorage } from '@aparajita/capacitor-secure-storage'

interface Write {
  value: string
  done: Promise<unknown>
}

/**
 * The last write of each key since the module started. The same token is set with every request, but
 * encrypted only once. A failed write stays here too, so that `get` can return its text.
 */
const writes = new Map<string, Write>()

/** A small text that only this app can read. */
export class ProtectedText {
  constructor(readonly key: string) {}

  /**
   * Returns the stored text. If the phone fails to encrypt or decrypt it, returns the text that was set
   * since the module started. Undefined if there is none, for example after a restore from a backup.
   */
  async get(): Promise<string | undefined> {
    const stored = await this.#read().catch(() => null)
    return stored ?? writes.get(this.key)?.value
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
