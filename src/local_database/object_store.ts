import { type DBSchema, type IDBPDatabase, openDB } from 'idb'
import type { LostOrder } from '../features/counter/orders/lost_order'
import { keepStorage } from '../platform/storage'
import type { PlacedOrder } from './placed_orders'
import type { StoredRecords } from './record_writer'
import { saleCopies } from './sale_copies'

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
  let isNew = false
  const database = await openDB<ObjectStore>('ledgrin_pos', version, {
    upgrade(database, before) {
      isNew = before === 0
      const lacks = (name: BoxName | 'placedOrders' | 'sales') => !database.objectStoreNames.contains(name)
      for (const name of [...boxNames, 'placedOrders'] as const) {
        if (lacks(name)) database.createObjectStore(name)
      }
      if (lacks('sales')) {
        database.createObjectStore('sales').createIndex('box', 'box')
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
  // Whatever comes of it, the phone can go on selling.
  if (isNew) await takeBackSales(database).catch(console.error)
  return database
}

/** A new database is the phone's first one, or the browser has thrown the last one away. */
async function takeBackSales(database: IDBPDatabase<ObjectStore>) {
  const copies = await saleCopies.all()
  const { store, done } = database.transaction('sales', 'readwrite', { durability: 'strict' })
  await Promise.all([...copies.map(([key, sale]) => store.put(sale, key)), done])
}
