import type { IDBPObjectStore } from 'idb'
import { OfflineDataSet } from '../features/counter/cart/offline_data_set'
import type { Sale } from '../features/counter/cart/sale'
import type { LostOrder } from '../features/counter/orders/lost_order'
import { saleCopies } from './file_copies'
import { type ObjectStore, objectStore, type StoredSale } from './object_store'
import { OfflineDataSetAdapter } from './record_adapters'
import { readRecords } from './record_reader'
import { type StoredRecords, writeRecords } from './record_writer'

export interface WaitingSale {
  /** Belongs to this sale for ever; a later one never gets it. */
  key: number
  /** Nothing for a sale that can't be read. It stays where it is: a later version may know how. */
  sale: Sale | undefined
}

const boxOfNobody = 'posOfflineOrderBox'

let lastKey = 0

/** Never given twice, by a new database neither: no sale may be taken for one that was sent. */
export function newKey(): number {
  lastKey = Math.max(lastKey + 0.001, performance.timeOrigin + performance.now())
  return lastKey
}

/**
 * The paid sales that wait for a network: those of one owner, and those taken while the host named nobody. Several
 * windows may use it at once, so nothing is held in memory and each change is one transaction on one sale. A copy in the
 * app's files follows each change.
 */
export class WaitingSalesBox {
  readonly #box: string
  readonly #boxes: readonly string[]

  constructor(userId?: string) {
    this.#box = userId ? `${boxOfNobody}_${userId}` : boxOfNobody
    this.#boxes = userId ? [boxOfNobody, this.#box] : [boxOfNobody]
  }

  /**
   * Keeps a copy of the cart as it is now, and beside it the mark of a try without an answer. Only when this has ended is
   * the sale stored.
   */
  async add(cart: Sale, key = newKey()): Promise<number> {
    const value = { box: this.#box, sale: write(cart), lostOrder: cart.lostOrder }
    await change(store => store.add(value, key))
    saleCopies.keep(String(key), value)
    return key
  }

  /** False when the sale has left the queue meanwhile; it doesn't come back. */
  replace(key: number, cart: Sale): Promise<boolean> {
    const sale = write(cart)
    return this.#alter(key, stored => ({ ...stored, sale }))
  }

  /**
   * Notes beside the sale that it was sent without an answer, or that it was not. The order that the sales book has found for
   * that try stays known: whoever sends the sale hasn't heard of it.
   */
  async mark(key: number, lostOrder: LostOrder | undefined): Promise<void> {
    const withFound = ({ lostOrder: found }: StoredSale) =>
      lostOrder && found?.sentAt === lostOrder.sentAt ? { ...found, ...lostOrder } : lostOrder
    await this.#alter(key, stored => ({ ...stored, lostOrder: withFound(stored) }), 'relaxed')
  }

  async remove(key: number): Promise<void> {
    // Before the sale itself: if the module were closed in between, the copy would stay and be sold again one day.
    saleCopies.delete(String(key))
    await change(store => store.delete(key))
    // A change of the sale that was still being stored has written the copy again.
    saleCopies.delete(String(key))
  }

  /** The sale as it is now; nothing once it has left the queue. */
  async get(key: number): Promise<WaitingSale | undefined> {
    const waiting = await (await objectStore()).get('sales', key)
    return waiting && { key, sale: read(waiting) }
  }

  /** The sales that were sent without an answer. */
  async unanswered(): Promise<WaitingSale[]> {
    const { store } = (await objectStore()).transaction('sales')
    const [keys, all] = await Promise.all([store.getAllKeys(), store.getAll()])
    return all.flatMap((stored, place) =>
      stored.lostOrder && this.#boxes.includes(stored.box) ? { key: keys[place]!, sale: read(stored) } : [],
    )
  }

  async count(): Promise<number> {
    const store = await objectStore()
    const counts = await Promise.all(this.#boxes.map(box => store.countFromIndex('sales', 'box', box)))
    return counts.reduce((sum, count) => sum + count, 0)
  }

  /** The sales that wait, newest first, at most as many as asked for; with a key, those older than that sale. */
  async newest(limit = Number.POSITIVE_INFINITY, before = Number.POSITIVE_INFINITY): Promise<WaitingSale[]> {
    const sales: WaitingSale[] = []
    const { store } = (await objectStore()).transaction('sales')
    let cursor = await store.openCursor(IDBKeyRange.upperBound(before, true), 'prev')
    while (cursor && sales.length < limit) {
      if (this.#boxes.includes(cursor.value.box)) sales.push({ key: cursor.key, sale: read(cursor.value) })
      cursor = await cursor.continue()
    }
    return sales
  }

  async #alter(
    key: number,
    work: (stored: StoredSale) => StoredSale,
    durability?: 'relaxed',
  ): Promise<boolean> {
    const altered = await change(async store => {
      const stored = await store.get(key)
      if (!stored) return undefined
      const changed = work(stored)
      await store.put(changed, key)
      return changed
    }, durability)
    if (altered) saleCopies.keep(String(key), altered)
    return altered !== undefined
  }
}

type Sales = IDBPObjectStore<ObjectStore, ['sales'], 'sales', 'readwrite'>

/** A sale is safe only once it has reached the disk. */
async function change<Result>(
  work: (sales: Sales) => Promise<Result>,
  durability: 'strict' | 'relaxed' = 'strict',
): Promise<Result> {
  const transaction = (await objectStore()).transaction('sales', 'readwrite', { durability })
  const [result] = await Promise.all([work(transaction.store), transaction.done])
  return result
}

function write(cart: Sale): StoredRecords {
  const set = new OfflineDataSet()
  set.products = [cart]
  return writeRecords(OfflineDataSetAdapter, [set])
}

function read({ sale: stored, lostOrder }: StoredSale): Sale | undefined {
  try {
    const sale = readRecords<OfflineDataSet>(stored)[0]?.products?.[0]
    if (sale) sale.lostOrder = lostOrder
    return sale
  } catch (error) {
    console.error('a waiting sale cannot be read', error)
    return undefined
  }
}
