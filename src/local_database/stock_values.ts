import type { KeyValueStore } from '../common/host/preferences/key_value_store'
import { boxes } from './boxes'

/** The preferences that begin with "stock_": times and totals of the cached catalogue, kept with its records. */
export const stockValues: KeyValueStore = {
  async get(key: string): Promise<string | undefined> {
    return (await boxOf(key).open()).values[key]
  },
  async set(key: string, value: string): Promise<void> {
    await boxOf(key).setValues({ [key]: value })
  },
  /** A cache without its time is fetched anew, so its records go too. */
  async clear(): Promise<void> {
    await Promise.all(
      [boxes.inventoryListBox, boxes.categoryListBox, boxes.unitListBox].map(box => box.delete()),
    )
  },
}

function boxOf(key: string) {
  if (key === 'stock_category_time') return boxes.categoryListBox
  if (key === 'stock_unit_time') return boxes.unitListBox
  return boxes.inventoryListBox
}
