import { SecureStorage } from '@aparajita/capacitor-secure-storage'

interface Write {
  value: string
  done: Promise<unknown>
}

/** The last write of this run, by key: the phone takes its time to encrypt, and the same token comes with every request. */
const writes = new Map<string, Write>()

/** One small text that only this app can read. */
export class ProtectedText {
  constructor(readonly key: string) {}

  /** A phone that can't decrypt it any more, such as one set up from a backup, has none. */
  async get(): Promise<string | undefined> {
    return SecureStorage.getItem(this.key).then(
      value => value ?? undefined,
      () => undefined,
    )
  }

  async set(value: string) {
    let write = writes.get(this.key)
    if (write?.value !== value) {
      write = { value, done: SecureStorage.setItem(this.key, value) }
      writes.set(this.key, write)
    }
    try {
      await write.done
    } catch (error) {
      if (writes.get(this.key) === write) writes.delete(this.key)
      throw error
    }
  }

  async remove() {
    writes.delete(this.key)
    try {
      await SecureStorage.removeItem(this.key)
    } catch (error) {
      if ((await this.get()) !== undefined) throw error
    }
  }
}
