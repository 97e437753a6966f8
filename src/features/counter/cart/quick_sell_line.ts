import Big from 'big.js'
import { SaleLine } from './sale_line'

/** The default name of a quick-sell line, usually with a number after it. */
const defaultName = 'আইটেম'
const defaultNamePattern = new RegExp(`^${defaultName}( [০-৯]+)?$`)

/** The amount on the quick-sell pad, with its name and VAT. */
export interface PadEntry {
  name?: string
  price: number
  vatPercentage: number
}

/** Creates the line of an amount from the pad. `id` must not be used by another line of the cart. */
export function lineOfEntry(entry: PadEntry, id: number): SaleLine {
  const line = new SaleLine()
  line.id = id
  line.skuId = String(id)
  nameLine(line, entry.name)
  line.originalPrice = entry.price
  line.discountedPrice = entry.price
  line.vatPercentage = entry.vatPercentage
  line.quantity = 1
  line.maxQuantity = 1000
  line.isFromQuickSell = true
  line.variationNameList = []
  return line
}

/** Updates the price after a further key press. Keeps a typed name, the quantity and the discount. */
export function typePrice(line: SaleLine, { name, price }: PadEntry) {
  if (defaultNamePattern.test(line.productName ?? '')) nameLine(line, name)
  line.originalPrice = price
  line.wholeSalePrice = undefined
  line.discountAmount = Math.min(line.discountAmount ?? 0, price)
  line.discountedPrice = new Big(price).minus(line.discountAmount).toNumber()
}

export function nameLine(line: SaleLine, name: string | undefined) {
  line.productName = name || defaultName
}

/** Returns a random id from 90001 to 100000 that no line of the cart uses. */
export function freeEntryId(lines: readonly SaleLine[]): number {
  const taken = new Set(lines.flatMap(({ id, skuId }) => [id, Number(skuId)]))
  let id: number
  do id = 100000 - Math.floor(Math.random() * 10000)
  while (taken.has(id))
  return id
}
