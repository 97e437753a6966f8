import { type DBSchema, type IDBPDatabase, openDB } from 'idb'
import type { LostOrder } from '../features/counter/orders/lost_order'
import { keepStorage } from '../platform/storage'
import type { PlacedOrder } from './placed_orders'
import type { StoredRecords } from './record_writer'

/** One more whenever a store is added: phones get what they lack with a new version, and not before. */
const version = 2

const boxNames = ['posOrderJourneyBox', 'inventoryListBox', 'categoryListBox', 'unitListBox'] as const
export type BoxName = (typeof boxNames)[number]

/** Each box has a store of its own, so that a cart need not wait for a catalogue that is being written. */
export interface ObjectStore extends DBSchema, Record<BoxName, StoredBox> {
  /** Sales that wait to be sent. A key is never given twice, so that none can be taken for another. */
  sales: {
    key: number
    value: { box: string; sale: StoredRecords; lostOrder?: LostOrder | undefined }
    indexes: { box: string }
  }
  /** By their owner's id. */
  placedOrders: { key: string; value: readonly PlacedOrder[] }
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

function open() {
  keepStorage()
  return openDB<ObjectStore>('ledgrin_pos', version, {
    upgrade(database) {
      const lacks = (name: BoxName | 'placedOrders' | 'sales') => !database.objectStoreNames.contains(name)
      for (const name of [...boxNames, 'placedOrders'] as const) {
        if (lacks(name)) database.createObjectStore(name)
      }
      if (lacks('sales')) {
        database.createObjectStore('sales', { autoIncrement: true }).createIndex('box', 'box')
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
