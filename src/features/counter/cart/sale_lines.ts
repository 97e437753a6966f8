import Big from 'big.js'
import type { Product } from '../../catalogue/data/product'
import { lineOfProduct } from './catalogue_line'
import { freeEntryId, lineOfEntry, nameLine, type PadEntry, typePrice } from './quick_sell_line'
import type { Sale } from './sale'
import type { SaleLine } from './sale_line'

/** What is done to the lines of a sale. Each operation changes it at once; storing it is its caller's part. */

/** One more unit of the product's first SKU. */
export function sellProduct(product: Product, sale: Sale) {
  const line = lineOfProduct(product)
  const sold = sale.products?.find(other => !other.isFromQuickSell && other.skuId === line.skuId)
  if (sold) {
    sold.quantity = new Big(sold.quantity ?? 0).plus(1).toNumber()
  } else {
    line.quantity = 1
    append(line, sale)
  }
  dropExchangedLine(sale)
}

/** A ready line, with its own quantity. */
export function addLine(line: SaleLine, sale: Sale) {
  linesOf(sale).push(line)
}

export function replaceLine(line: SaleLine, sale: Sale) {
  const lines = linesOf(sale)
  const index = lines.findIndex(other => isSameLine(other, line))
  if (index >= 0) lines[index] = line
}

export function removeLine(line: SaleLine, sale: Sale) {
  removeAt(
    linesOf(sale).findIndex(other => isSameLine(other, line)),
    sale,
  )
}

/** A key of the quick-sell pad. The first one of an entry makes its line, and so does one whose line has gone. */
export function sellEntry(entry: PadEntry, sale: Sale, skuId: string | undefined): SaleLine {
  let line = sale.products?.[entryIndex(sale, skuId)]
  if (line) {
    typePrice(line, entry)
  } else {
    line = lineOfEntry(entry, freeEntryId(sale.products ?? []))
    append(line, sale)
  }
  dropExchangedLine(sale)
  return line
}

/** The entry is named on the pad. */
export function nameEntry(name: string, sale: Sale, skuId: string | undefined) {
  const line = sale.products?.[entryIndex(sale, skuId)]
  if (line) nameLine(line, name)
}

/** The entry is cleared on the pad. */
export function removeEntry(sale: Sale, skuId: string | undefined) {
  removeAt(entryIndex(sale, skuId), sale)
}

function append(line: SaleLine, sale: Sale) {
  sale.products ??= []
  sale.products.push(line)
}

/** The discount of a new sale goes with its last line: it would cut whatever is sold next, unseen. */
function removeAt(index: number, sale: Sale) {
  if (index >= 0) sale.products?.splice(index, 1)
  if (!sale.products?.length && !sale.isOrderUpdate) sale.discount = undefined
}

function linesOf({ products }: Sale): SaleLine[] {
  if (!products) throw new Error('The cart has no lines')
  return products
}

/** SKUs of one product share its id, and an edited order may hold one SKU twice. */
function isSameLine(one: SaleLine, other: SaleLine): boolean {
  return (
    one.skuId === other.skuId &&
    one.orderSkuId === other.orderSkuId &&
    Boolean(one.isFromQuickSell) === Boolean(other.isFromQuickSell)
  )
}

function entryIndex({ products }: Sale, skuId: string | undefined): number {
  return products?.findIndex(line => line.isFromQuickSell && line.skuId === skuId) ?? -1
}

/** A line that was exchanged leaves the cart with the next one that comes in. */
function dropExchangedLine(sale: Sale) {
  if (!sale.isExchange) return
  const isExchanged = (line: SaleLine) => !line.isFromQuickSell && line.skuId === sale.exchangeSkuId
  const index = sale.products?.findIndex(isExchanged) ?? -1
  if (index >= 0) sale.products?.splice(index, 1)
  sale.isExchange = false
  sale.exchangeSkuId = '0'
}
