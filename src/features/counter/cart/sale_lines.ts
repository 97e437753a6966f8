import Big from 'big.js'
import type { Product } from '../../catalogue/data/product'
import { lineOfProduct } from './catalogue_line'
import { freeEntryId, lineOfEntry, nameLine, type PadEntry, typePrice } from './quick_sell_line'
import type { Sale } from './sale'
import type { SaleLine } from './sale_line'

/** These functions change the lines of a sale. The caller stores the sale afterwards. */

/** Adds one unit of the product's first SKU. */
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

/** Adds a line that already has its quantity. */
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

/** Writes `entry` into its line. Adds the line after the first key press, or if it was removed. */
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

export function nameEntry(name: string, sale: Sale, skuId: string | undefined) {
  const line = sale.products?.[entryIndex(sale, skuId)]
  if (line) nameLine(line, name)
}

export function removeEntry(sale: Sale, skuId: string | undefined) {
  removeAt(entryIndex(sale, skuId), sale)
}

function append(line: SaleLine, sale: Sale) {
  sale.products ??= []
  sale.products.push(line)
}

/** Removes a line. An empty new sale loses its discount, which would silently apply to the next product. */
function removeAt(index: number, sale: Sale) {
  if (index >= 0) sale.products?.splice(index, 1)
  if (!sale.products?.length && !sale.isOrderUpdate) sale.discount = undefined
}

function linesOf({ products }: Sale): SaleLine[] {
  if (!products) throw new Error('The cart has no lines')
  return products
}

/** Ignores `id`, which all SKUs of a product share. An edited order can have two lines with the same SKU. */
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

/**
 * Removes the line that the customer exchanges for the newly added one. No screen starts an exchange yet: only a
 * stored sale can have `isExchange`.
 */
function dropExchangedLine(sale: Sale) {
  if (!sale.isExchange) return
  const isExchanged = (line: SaleLine) => !line.isFromQuickSell && line.skuId === sale.exchangeSkuId
  const index = sale.products?.findIndex(isExchanged) ?? -1
  if (index >= 0) sale.products?.splice(index, 1)
  sale.isExchange = false
  sale.exchangeSkuId = '0'
}
