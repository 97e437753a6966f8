import Big from 'big.js'
import type { Product } from '../../catalogue/data/product'
import { generateInventorySellModel } from './catalogue_line'
import type { PosOrderJourney } from './pos_order_journey'
import type { PosOrderProduct } from './pos_order_product'
import {
  freeQuickSellId,
  generateQuickSellModel,
  nameLine,
  type QuickSellModel,
  typePrice,
} from './quick_sell_line'

/** What is done to the lines of a cart. Each operation changes the cart at once; storing it is its caller's part. */
export class DbProductOperation {
  /** One more unit of the product's first SKU. */
  static setInventoryDataIntoDB(product: Product, cart: PosOrderJourney) {
    const line = generateInventorySellModel(product)
    const sold = cart.products?.find(other => !other.isFromQuickSell && other.skuId === line.skuId)
    if (sold) {
      sold.quantity = new Big(sold.quantity ?? 0).plus(1).toNumber()
    } else {
      line.quantity = 1
      append(line, cart)
    }
    checkExchangedProduct(cart)
  }

  /** A ready line, with its own quantity. */
  static addSingleDBItem(line: PosOrderProduct, cart: PosOrderJourney) {
    linesOf(cart).push(line)
  }

  static updateSingleDBItem(line: PosOrderProduct, cart: PosOrderJourney) {
    const lines = linesOf(cart)
    const index = lines.findIndex(other => isSameLine(other, line))
    if (index >= 0) lines[index] = line
  }

  static removeSingleDBItem(line: PosOrderProduct, cart: PosOrderJourney) {
    const index = linesOf(cart).findIndex(other => isSameLine(other, line))
    removeLine(cart, index)
  }

  /** The first key of a new entry on the quick-sell pad. */
  static setQsUniqueIntoDb(entry: QuickSellModel, cart: PosOrderJourney): PosOrderProduct {
    const line = generateQuickSellModel(entry, freeQuickSellId(cart.products ?? []))
    append(line, cart)
    checkExchangedProduct(cart)
    return line
  }

  /** A further key. An entry whose line has gone gets another one. */
  static setQsSameIntoDb(
    entry: QuickSellModel,
    cart: PosOrderJourney,
    skuId: string | undefined,
  ): PosOrderProduct {
    const line = cart.products?.[quickSellIndex(cart, skuId)]
    if (!line) return DbProductOperation.setQsUniqueIntoDb(entry, cart)
    typePrice(line, entry)
    checkExchangedProduct(cart)
    return line
  }

  /** The entry is named on the pad. */
  static nameQsLine(name: string, cart: PosOrderJourney, skuId: string | undefined) {
    const line = cart.products?.[quickSellIndex(cart, skuId)]
    if (line) nameLine(line, name)
  }

  /** The entry is cleared on the pad. */
  static removeQSLastItemIntoDatabase(cart: PosOrderJourney, skuId: string | undefined) {
    removeLine(cart, quickSellIndex(cart, skuId))
  }
}

function append(line: PosOrderProduct, cart: PosOrderJourney) {
  cart.products ??= []
  cart.products.push(line)
}

/** The discount of a new sale goes with its last line: it would cut whatever is sold next, unseen. */
function removeLine(cart: PosOrderJourney, index: number) {
  if (index >= 0) cart.products?.splice(index, 1)
  if (!cart.products?.length && !cart.isOrderUpdate) cart.discount = undefined
}

function linesOf({ products }: PosOrderJourney): PosOrderProduct[] {
  if (!products) throw new Error('The cart has no lines')
  return products
}

/** SKUs of one product share its id, and an edited order may hold one SKU twice. */
function isSameLine(one: PosOrderProduct, other: PosOrderProduct): boolean {
  return (
    one.skuId === other.skuId &&
    one.orderSkuId === other.orderSkuId &&
    Boolean(one.isFromQuickSell) === Boolean(other.isFromQuickSell)
  )
}

function quickSellIndex({ products }: PosOrderJourney, skuId: string | undefined): number {
  return products?.findIndex(line => line.isFromQuickSell && line.skuId === skuId) ?? -1
}

/** A line that was exchanged leaves the cart with the next one that comes in. */
function checkExchangedProduct(cart: PosOrderJourney) {
  if (!cart.isExchange) return
  const isExchanged = (line: PosOrderProduct) => !line.isFromQuickSell && line.skuId === cart.exchangeSkuId
  const index = cart.products?.findIndex(isExchanged) ?? -1
  if (index >= 0) cart.products?.splice(index, 1)
  cart.isExchange = false
  cart.exchangeSkuId = '0'
}
