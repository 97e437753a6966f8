import type { IDBPObjectStore } from 'idb'
import { OfflineDataSet } from '../features/counter/cart/offline_data_set'
import type { Sale } from '../features/counter/cart/sale'
import type { OrderAttempt } from '../features/counter/orders/lost_order'
import { saleCopies } from './file_copies'
import { type DatabaseSchema, openDatabase, type StoredSale } from './indexed_db'
import { OfflineDataSetAdapter } from './record_adapters'
import { readRecords } from './record_reader'
import { type StoredRecords, writeRecords } from './record_writer'

export interface WaitingSale {
  /** Identifies this sale. Never used again for another one. */
  key: number
  /** Undefined if the sale can't be read. It stays in the database: a later version may read it. */
  sale: Sale | undefined
}

const boxOfNobody = 'posOfflineOrderBox'

let lastKey = 0

/** Returns a unique key, even after a database was deleted: a new sale must not be taken for a sent one. */
export function newKey(): number {
  lastKey = Math.max(lastKey + 0.001, performance.timeOrigin + performance.now())
  return lastKey
}

/**
 * The waiting sales of one owner, and those that were made while the host had sent no owner's id. Several
 * windows may use them at once, so nothing is kept in memory, and each change is one transaction on one sale.
 * Each change is also copied to the app's files.
 */
export class WaitingSalesBox {
  readonly #box: string
  readonly #boxes: readonly string[]

  constructor(userId?: string) {
    this.#box = userId ? `${boxOfNobody}_${userId}` : boxOfNobody
    this.#boxes = userId ? [boxOfNobody, this.#box] : [boxOfNobody]
  }

  /**
   * Stores a copy of the sale with its `lastAttempt`. The sale is safe only when the promise has resolved.
   */
  async add(sale: Sale, key = newKey()): Promise<number> {
    const value = { box: this.#box, sale: write(sale), lostOrder: sale.lastAttempt }
    await change(store => store.add(value, key))
    saleCopies.keep(String(key), value)
    return key
  }

  /** Replaces a stored sale. Returns false if it has left the queue, and doesn't add it again. */
  replace(key: number, sale: Sale): Promise<boolean> {
    const records = write(sale)
    return this.#alter(key, stored => ({ ...stored, sale: records }))
  }

  /**
   * Stores the last attempt to send the sale, or undefined if that has certainly failed. Keeps the order id
   * that the sales book has found for this attempt, since the code that sends the sale doesn't know it.
   */
  async storeAttempt(key: number, attempt: OrderAttempt | undefined): Promise<void> {
    const withFound = ({ lostOrder: found }: StoredSale) =>
      attempt && found?.sentAt === attempt.sentAt ? { orderId: found.orderId, ...attempt } : attempt
    await this.#alter(key, stored => ({ ...stored, lostOrder: withFound(stored) }), 'relaxed')
  }

  async remove(key: number): Promise<void> {
    // Before the sale: if the module were closed in between, the copy would stay and could be sent again.
    saleCopies.delete(String(key))
    await change(store => store.delete(key))
    // Once more, since a change that was still being stored may have written the copy again.
    saleCopies.delete(String(key))
  }

  /** Returns the sale, or undefined if it has left the queue. */
  async get(key: number): Promise<WaitingSale | undefined> {
    const waiting = await (await openDatabase()).get('sales', key)
    return waiting && { key, sale: read(waiting) }
  }

  /** Returns the sales that were sent without a reply. */
  async withoutReply(): Promise<WaitingSale[]> {
    const { store } = (await openDatabase()).transaction('sales')
    const [keys, all] = await Promise.all([store.getAllKeys(), store.getAll()])
    return all.flatMap((stored, place) =>
      stored.lostOrder && this.#boxes.includes(stored.box) ? { key: keys[place]!, sale: read(stored) } : [],
    )
  }

  async count(): Promise<number> {
    const store = await openDatabase()
    const counts = await Promise.all(this.#boxes.map(box => store.countFromIndex('sales', 'box', box)))
    return counts.reduce((sum, count) => sum + count, 0)
  }

  /** Returns up to `limit` sales, newest first. With the key `before`, returns only sales that are older. */
  async newest(limit = Number.POSITIVE_INFINITY, before = Number.POSITIVE_INFINITY): Promise<WaitingSale[]> {
    const sales: WaitingSale[] = []
    const { store } = (await openDatabase()).transaction('sales')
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

type Sales = IDBPObjectStore<DatabaseSchema, ['sales'], 'sales', 'readwrite'>

/** Changes the sales in one transaction. `strict` waits for the disk, since a sale is safe only then. */
async function change<Result>(
  work: (sales: Sales) => Promise<Result>,
  durability: 'strict' | 'relaxed' = 'strict',
): Promise<Result> {
  const transaction = (await openDatabase()).transaction('sales', 'readwrite', { durability })
  const [result] = await Promise.all([work(transaction.store), transaction.done])
  return result
}

function write(sale: Sale): StoredRecords {
  const set = new OfflineDataSet()
  set.products = [sale]
  return writeRecords(OfflineDataSetAdapter, [set])
}

function read({ sale: stored, lostOrder }: StoredSale): Sale | undefined {
  try {
    const sale = readRecords<OfflineDataSet>(stored)[0]?.products?.[0]
    if (sale) sale.lastAttempt = lostOrder
    return sale
  } catch (error) {
    console.error('a waiting sale cannot be read', error)
    return undefined
  }
}
