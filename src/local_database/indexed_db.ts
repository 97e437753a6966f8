import { type DBSchema, type IDBPDatabase, openDB } from 'idb'
import type { OrderAttempt } from '../features/counter/orders/lost_order'
import { keepStorage } from '../platform/storage'
import { placedOrderCopies, saleCopies } from './file_copies'
import type { PlacedOrder } from './placed_orders'
import type { StoredRecords } from './record_writer'

const name = 'ledgrin_pos'
/** Increase this when you add a store: phones create missing stores only for a new version. */
const version = 2

const boxNames = ['posOrderJourneyBox', 'inventoryListBox', 'categoryListBox', 'unitListBox'] as const
export type BoxName = (typeof boxNames)[number]

/** Each box has its own store, so that the cart doesn't have to wait while the catalogue is being written. */
export interface DatabaseSchema extends DBSchema, Record<BoxName, StoredBox> {
  /** The waiting sales, by the time at which they were added. */
  sales: {
    key: number
    value: StoredSale
    indexes: { box: string }
  }
  /** The orders that this phone has placed, by owner id. */
  placedOrders: { key: string; value: readonly PlacedOrder[] }
}

export interface StoredSale {
  box: string
  sale: StoredRecords
  /** Set if the sale was sent and no reply came. */
  lostOrder?: OrderAttempt | undefined
}

/** The blocks of a box by number, and its head. */
interface StoredBox {
  key: number | 'head'
  value: StoredRecords | BoxHead
  indexes: Record<string, never>
}

export interface BoxHead {
  /** A random number that changes with each write, in any window. */
  revision?: number
  /** Texts that are stored together with the records, such as totals and the time of the last request. */
  values: Readonly<Record<string, string>>
}

let opening: Promise<IDBPDatabase<DatabaseSchema>> | undefined

/** Returns the module's database. Opens it again if the browser has closed it. */
export function openDatabase(): Promise<IDBPDatabase<DatabaseSchema>> {
  opening ??= open().catch(error => {
    opening = undefined
    throw error
  })
  return opening
}

/** Returns true if the phone has waiting sales of any owner. */
export async function hasWaitingSales(): Promise<boolean> {
  return (await (await openDatabase()).count('sales')) > 0
}

async function open() {
  keepStorage()
  const copies = await copiesForNew()
  // If the copies can't be restored, the phone must still be able to sell.
  return openWith(copies).catch(error => {
    console.error(error)
    return openWith({ sales: [], placedOrders: [] })
  })
}

/** Returns the copies if the database is new: on the first start, or after the browser has deleted it. */
async function copiesForNew() {
  const isNew = !(await indexedDB.databases()).some(database => database.name === name)
  const [sales, placedOrders] = isNew
    ? await Promise.all([saleCopies.all(), placedOrderCopies.all()])
    : [[], []]
  return { sales, placedOrders }
}

function openWith({ sales, placedOrders }: Awaited<ReturnType<typeof copiesForNew>>) {
  return openDB<DatabaseSchema>(name, version, {
    upgrade(database, _before, _version, transaction) {
      const lacks = (name: BoxName | 'placedOrders' | 'sales') => !database.objectStoreNames.contains(name)
      for (const name of [...boxNames, 'placedOrders'] as const) {
        if (lacks(name)) database.createObjectStore(name)
      }
      if (lacks('sales')) {
        database.createObjectStore('sales').createIndex('box', 'box')
      }
      // In the transaction that creates the database: once that exists, the copies aren't read again.
      for (const [key, sale] of sales) void transaction.objectStore('sales').put(sale, Number(key))
      for (const [owner, orders] of placedOrders) {
        void transaction.objectStore('placedOrders').put(orders, owner)
      }
    },
    /** Closes the database for a newer version of the module in another window, which waits for that. */
    blocking(_version, _wanted, event) {
      opening = undefined
      ;(event.target as IDBDatabase).close()
    },
    terminated() {
      opening = undefined
    },
  })
}
