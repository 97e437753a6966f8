import { appFiles } from '../platform/app_files'
import type { StoredSale } from './object_store'
import type { PlacedOrder } from './placed_orders'

const ending = '.json'

/**
 * What lies nowhere else, once more in files of the app: the browser throws its whole database away when the phone's storage
 * runs short or a crash has broken it. The database is what counts as long as it stands: nobody waits for a copy, and one
 * that fails is no reason to stop.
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

  /** With all changes so far. */
  async all(): Promise<[name: string, value: Value][]> {
    await this.#lastChange
    const files = await appFiles.namesIn(this.folder)
    const names = files.map(file => decodeURIComponent(file.slice(0, -ending.length)))
    const copies = await Promise.all(names.map(name => this.#read(name)))
    return copies.filter(copy => copy !== undefined)
  }

  /** One that can't be read keeps no other one back. */
  async #read(name: string): Promise<[name: string, value: Value] | undefined> {
    try {
      const text = await appFiles.read(this.#pathOf(name))
      return [name, JSON.parse(text, (key, part) => (key === 'bytes' ? Uint8Array.from(part) : part))]
    } catch (error) {
      console.error('a copy cannot be read', error)
      return undefined
    }
  }

  /** The host names the owners, or leaves one without a name. */
  #pathOf(name: string) {
    return `${this.folder}/${encodeURIComponent(name)}${ending}`
  }

  /** A late change would bring a sale back that was sent. */
  #inTurn(change: () => Promise<void>) {
    this.#lastChange = this.#lastChange.then(change).catch(console.error)
  }
}

/** The waiting sales, by their keys. */
export const saleCopies = new FileCopies<StoredSale>('waiting_sales')

/** By their owners. Without them, the order of a sale could be taken for that of an equal one that waits. */
export const placedOrderCopies = new FileCopies<readonly PlacedOrder[]>('placed_orders')
