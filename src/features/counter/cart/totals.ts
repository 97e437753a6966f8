import Big from 'big.js'
import { toPaisa } from '../../../common/formats/amounts'
import { percentOf, sum } from '../../../common/formats/decimals'
import type { Sale } from './sale'
import type { SaleLine } from './sale_line'

/**
 * Computes all totals of a sale anew. VAT counts on the price after the item discount; the order discount is taken last,
 * from lines, VAT and delivery together. A line without a price or a quantity fails it, and nothing has changed.
 */
export function countTotals(sale: Sale): Sale {
  const lines = (sale.products ?? []).map(line => {
    const unitPrice = unitPriceOf(line, sale.isWholeSaleEnable) ?? missing('price', line)
    const price = new Big(unitPrice).times(quantityOf(line))
    const vat = sale.isVatEnable ? percentOf(price, line.vatPercentage) : new Big(0)
    return { line, price, vat, discount: new Big(line.discountAmount ?? 0).times(quantityOf(line)) }
  })
  for (const { line, vat } of lines) line.vatAmount = vat.toNumber()

  const prices = sum(lines.map(({ price }) => price))
  const vat = sum(lines.map(({ vat }) => vat))
  sale.totalVat = vat.toNumber()
  sale.totalAmountWithoutVat = prices.toNumber()
  sale.totalItemDiscount = sum(lines.map(({ discount }) => discount)).toNumber()
  sale.totalAmountWithoutDiscount = sum([prices, vat, sale.deliveryCharge?.deliveryAmount]).toNumber()
  // The discount may exceed them.
  const total = new Big(sale.totalAmountWithoutDiscount).minus(orderDiscountOf(sale))
  sale.totalAmount = toPaisa(total.toNumber())
  return sale
}

/** The order discount in taka. */
export function orderDiscountOf({ discount, totalAmountWithoutDiscount }: Sale): Big {
  const amount = new Big(discount?.discountAmount ?? 0)
  return discount?.isPercentage === 1 ? percentOf(amount, totalAmountWithoutDiscount) : amount
}

/** What the promo takes off the order's own total; nothing from one that was counted anew. */
export function promoOf(sale: Sale): number {
  if (!sale.promo?.amount) return 0
  const counted = new Big(sale.totalAmountWithoutDiscount ?? 0).minus(orderDiscountOf(sale))
  return toPaisa(counted.minus(sale.totalAmount ?? 0).toNumber())
}

/** Of an edited order, what was paid before. */
export function paidBefore({ isOrderUpdate, previousPaidAmount = 0 }: Sale): number {
  return isOrderUpdate ? previousPaidAmount : 0
}

/** What the customer has to pay now. Below 0, it is given back to him. */
export function dueOf(sale: Sale): number {
  return toPaisa(new Big(sale.totalAmount ?? 0).minus(paidBefore(sale)).toNumber())
}

/** For one unit, without VAT. A line without a wholesale price is sold at its usual one. */
export function unitPriceOf(line: SaleLine, isWholeSale = false): number | undefined {
  return (isWholeSale ? line.wholeSalePrice : undefined) ?? line.discountedPrice
}

function quantityOf(line: SaleLine): number {
  return line.quantity ?? missing('quantity', line)
}

function missing(what: string, { productName }: SaleLine): never {
  throw new Error(`"${productName}" has no ${what}`)
}
