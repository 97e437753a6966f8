import Big from 'big.js'
import { SaleLine } from './sale_line'

/** What the pad calls a line that nobody has named; a number follows, unless its name has been taken away. */
const unnamed = 'আইটেম'
const padName = new RegExp(`^${unnamed}( [০-৯]+)?$`)

/** What the quick-sell pad shows at the moment. */
export interface PadEntry {
  name?: string
  price: number
  vatPercentage: number
}

/** The id must belong to no other line of the cart. */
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

/** A further key on the pad. A name that somebody has given stays, and so does all that was changed in the cart. */
export function typePrice(line: SaleLine, { name, price }: PadEntry) {
  if (padName.test(line.productName ?? '')) nameLine(line, name)
  line.originalPrice = price
  line.wholeSalePrice = undefined
  line.discountAmount = Math.min(line.discountAmount ?? 0, price)
  line.discountedPrice = new Big(price).minus(line.discountAmount).toNumber()
}

export function nameLine(line: SaleLine, name: string | undefined) {
  line.productName = name || unnamed
}

/** 90001 to 100000, drawn again until no line of the cart has it. */
export function freeEntryId(lines: readonly SaleLine[]): number {
  const taken = new Set(lines.flatMap(({ id, skuId }) => [id, Number(skuId)]))
  let id: number
  do id = 100000 - Math.floor(Math.random() * 10000)
  while (taken.has(id))
  return id
}
