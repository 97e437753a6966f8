import { appFiles } from '../platform/app_files'
import type { StoredSale } from './indexed_db'
import type { PlacedOrder } from './placed_orders'

const ending = '.json'

/**
 * Copies of data that exists nowhere else, in the app's own files. The browser deletes its whole database if
 * the phone runs out of storage, or if a crash has damaged it. The copies are read only after that. Callers
 * don't wait for a copy, and a failed copy is only logged.
 */
class FileCopies<Value extends object> {
  #lastChange: Promise<unknown> = Promise.resolve()

  constructor(private readonly folder: string) {}

  keep(name: string, value: Value) {
    const text = JSON.stringify(value, (_, part) => (part instanceof Uint8Array ? [...part] : part))
    this.#inTurn(() => appFiles.write(this.#pathOf(name), text))
  }

  delete(name: string) {
    this.#inTurn(() => appFiles.delete(this.#pathOf(name)))
  }

  /** Returns all copies, including the latest changes. */
  async all(): Promise<[name: string, value: Value][]> {
    await this.#lastChange
    const files = await appFiles.namesIn(this.folder)
    const names = files.map(file => decodeURIComponent(file.slice(0, -ending.length)))
    const copies = await Promise.all(names.map(name => this.#read(name)))
    return copies.filter(copy => copy !== undefined)
  }

  /** Returns undefined for an unreadable copy, so that the others can still be restored. */
  async #read(name: string): Promise<[name: string, value: Value] | undefined> {
    try {
      const text = await appFiles.read(this.#pathOf(name))
      return [name, JSON.parse(text, (key, part) => (key === 'bytes' ? Uint8Array.from(part) : part))]
    } catch (error) {
      console.error('a copy cannot be read', error)
      return undefined
    }
  }

  /** Encodes the name: an owner's id comes from the host and may contain any character, or be empty. */
  #pathOf(name: string) {
    return `${this.folder}/${encodeURIComponent(name)}${ending}`
  }

  /** Makes the changes in order. Otherwise, a late one could restore a sale that was already sent. */
  #inTurn(change: () => Promise<void>) {
    this.#lastChange = this.#lastChange.then(change).catch(console.error)
  }
}

/** The waiting sales, by key. */
export const saleCopies = new FileCopies<StoredSale>('waiting_sales')

/** The placed orders, by owner id. They show which orders can't belong to an equal waiting sale. */
export const placedOrderCopies = new FileCopies<readonly PlacedOrder[]>('placed_orders')
