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

export interface Kept<Item> {
  records: readonly Item[]
  preferences: Readonly<{ [key: string]: string | undefined }>
  /** The first records of a long box alone; the others are still being read. */
  isBeginning?: boolean
}

/** The cart and the cached catalogue as they lie on the device. A failure of the store reaches the caller. */
export class LocalDatabase {
  /** Opens the cart's box ahead of its use. */
  static async openCart(): Promise<void> {
    await boxes.posOrderJourneyBox.open()
  }

  /** All records of a box, in a new list. */
  static async records<Name extends keyof Records>(name: Name): Promise<readonly Records[Name][]> {
    return (await LocalDatabase.readBox(name)).records
  }

  /** All records of a box with the preferences that were stored with them. */
  static async readBox<Name extends keyof Records>(name: Name): Promise<Kept<Records[Name]>> {
    return keptIn(await boxOf(name).open())
  }

  /** The first records of a long box, to be shown until all have been read; nothing once they have. */
  static async readBeginning<Name extends keyof Records>(
    name: Name,
  ): Promise<Kept<Records[Name]> | undefined> {
    const contents = await boxOf(name).beginning()
    return contents && { ...keptIn(contents), isBeginning: true }
  }

  /**
   * Puts a list in place of all records of a box, together with the "stock_" preferences that belong to it: both or
   * neither. Reads see it at once; the promise ends when it is stored. Of a long list only what was replaced by
   * another record is written, so give a changed product as a new record.
   */
  static replaceBox<Name extends keyof Records>(
    name: Name,
    records: readonly Records[Name][],
    preferences?: Readonly<Record<`stock_${string}`, string>>,
  ): Promise<void> {
    return boxOf(name).replace(records, preferences)
  }

  /** Deletes the cart. */
  static deleteCart(): Promise<void> {
    return boxes.posOrderJourneyBox.delete()
  }

  /** Deletes the cart and the catalogue, as far as it can. */
  static clear(): Promise<void> {
    return allOrFirstFailure(Object.values(boxes).map(box => box.delete()))
  }
}

function boxOf<Name extends keyof Records>(name: Name) {
  return boxes[name] as unknown as Box<Records[Name]>
}

function keptIn<Item>({ blocks, values }: Contents<Item>): Kept<Item> {
  return { records: blocks.flatMap(({ records }) => records), preferences: values }
}
