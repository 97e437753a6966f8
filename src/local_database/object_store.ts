import { type DBSchema, type IDBPDatabase, openDB } from 'idb'
import type { LostOrder } from '../features/counter/orders/lost_order'
import { keepStorage } from '../platform/storage'
import { placedOrderCopies, saleCopies } from './file_copies'
import type { PlacedOrder } from './placed_orders'
import type { StoredRecords } from './record_writer'

const name = 'ledgrin_pos'
/** One more whenever a store is added: phones get what they lack with a new version, and not before. */
const version = 2

const boxNames = ['posOrderJourneyBox', 'inventoryListBox', 'categoryListBox', 'unitListBox'] as const
export type BoxName = (typeof boxNames)[number]

/** Each box has a store of its own, so that a cart need not wait for a catalogue that is being written. */
export interface ObjectStore extends DBSchema, Record<BoxName, StoredBox> {
  /** Sales that wait to be sent, by the moment at which they were put aside. */
  sales: {
    key: number
    value: StoredSale
    indexes: { box: string }
  }
  /** By their owner's id. */
  placedOrders: { key: string; value: readonly PlacedOrder[] }
}

export interface StoredSale {
  box: string
  sale: StoredRecords
  /** It was sent already, and no answer came. */
  lostOrder?: LostOrder | undefined
}

/** The blocks of a box lie in the order of their numbers, its head beside them. */
interface StoredBox {
  key: number | 'head'
  value: StoredRecords | BoxHead
  indexes: Record<string, never>
}

export interface BoxHead {
  /** Another one after each write, whoever writes. */
  revision?: number
  /** Texts that change together with the records: the time of the last fetch, totals. */
  values: Readonly<Record<string, string>>
}

let opening: Promise<IDBPDatabase<ObjectStore>> | undefined

/** The module's database, opened anew after the browser has closed it. */
export function objectStore(): Promise<IDBPDatabase<ObjectStore>> {
  opening ??= open().catch(error => {
    opening = undefined
    throw error
  })
  return opening
}

async function open() {
  keepStorage()
  const copies = await copiesForNew()
  // Whatever becomes of them, the phone can go on selling.
  return openWith(copies).catch(error => {
    console.error(error)
    return openWith({ sales: [], placedOrders: [] })
  })
}

/** A new database is the phone's first one, or the browser has thrown the last one away. */
async function copiesForNew() {
  const isNew = !(await indexedDB.databases()).some(database => database.name === name)
  const [sales, placedOrders] = isNew
    ? await Promise.all([saleCopies.all(), placedOrderCopies.all()])
    : [[], []]
  return { sales, placedOrders }
}

function openWith({ sales, placedOrders }: Awaited<ReturnType<typeof copiesForNew>>) {
  return openDB<ObjectStore>(name, version, {
    upgrade(database, _before, _version, transaction) {
      const lacks = (name: BoxName | 'placedOrders' | 'sales') => !database.objectStoreNames.contains(name)
      for (const name of [...boxNames, 'placedOrders'] as const) {
        if (lacks(name)) database.createObjectStore(name)
      }
      if (lacks('sales')) {
        database.createObjectStore('sales').createIndex('box', 'box')
      }
      // In one with the database: once that stands, nobody looks for copies again.
      for (const [key, sale] of sales) void transaction.objectStore('sales').put(sale, Number(key))
      for (const [owner, orders] of placedOrders) {
        void transaction.objectStore('placedOrders').put(orders, owner)
      }
    },
    /** A later version of the module waits in another window until this one lets go. */
    blocking(_version, _wanted, event) {
      opening = undefined
      ;(event.target as IDBDatabase).close()
    },
    terminated() {
      opening = undefined
    },
  })
}
