import { allOrFirstFailure } from '../common/host/preferences/all_or_first_failure'
import type { Category } from '../features/catalogue/data/category'
import type { Product, Unit } from '../features/catalogue/data/product'
import type { Sale } from '../features/counter/cart/sale'
import type { Box, Contents } from './box'
import { boxes } from './boxes'

export interface Records {
  posOrderJourneyBox: Sale
  inventoryListBox: Product
  categoryListBox: Category
  unitListBox: Unit
}

export interface CachedRecords<Item> {
  records: readonly Item[]
  preferences: Readonly<{ [key: string]: string | undefined }>
  /** True while only the first records of a long box have been read. */
  isPartial?: boolean
}

/** The cart and the catalogue in the phone's database. The methods throw if the database fails. */
export class LocalDatabase {
  /** Reads the cart into memory before it is needed. */
  static async openCart(): Promise<void> {
    await boxes.posOrderJourneyBox.open()
  }

  /** Returns all records of a box, in a new list. */
  static async records<Name extends keyof Records>(name: Name): Promise<readonly Records[Name][]> {
    return (await LocalDatabase.readBox(name)).records
  }

  /** Returns all records of a box, with the preferences that were stored together with them. */
  static async readBox<Name extends keyof Records>(name: Name): Promise<CachedRecords<Records[Name]>> {
    return recordsOf(await boxOf(name).open())
  }

  /** Returns the first records of a long box, to show while the others are read. Undefined afterwards. */
  static async readFirstRecords<Name extends keyof Records>(
    name: Name,
  ): Promise<CachedRecords<Records[Name]> | undefined> {
    const contents = await boxOf(name).firstBlock()
    return contents && { ...recordsOf(contents), isPartial: true }
  }

  /**
   * Replaces all records of a box and the given "stock_" preferences: both or neither. Reads see the change
   * at once, and the promise resolves when it is stored. In a long list, only records that are new objects
   * are written, so pass a changed product as a new object.
   */
  static replaceBox<Name extends keyof Records>(
    name: Name,
    records: readonly Records[Name][],
    preferences?: Readonly<Record<`stock_${string}`, string>>,
  ): Promise<void> {
    return boxOf(name).replace(records, preferences)
  }

  static deleteCart(): Promise<void> {
    return boxes.posOrderJourneyBox.delete()
  }

  /** Deletes the cart and the catalogue. If one box can't be deleted, the others still are. */
  static clear(): Promise<void> {
    return allOrFirstFailure(Object.values(boxes).map(box => box.delete()))
  }
}

function boxOf<Name extends keyof Records>(name: Name) {
  return boxes[name] as unknown as Box<Records[Name]>
}

function recordsOf<Item>({ blocks, values }: Contents<Item>): CachedRecords<Item> {
  return { records: blocks.flatMap(({ records }) => records), preferences: values }
}
