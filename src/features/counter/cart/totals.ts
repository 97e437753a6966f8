import Big from 'big.js'
import { roundToPaisa } from '../../../common/formats/amounts'
import { percentOf, sum } from '../../../common/formats/decimals'
import type { Sale } from './sale'
import type { SaleLine } from './sale_line'

/**
 * Calculates all totals of a sale. VAT is charged on discounted prices. The order discount is subtracted
 * last, from the sum of lines, VAT and delivery. Throws, without changes, if a line has no price or quantity.
 *
 * The back-end calculates the same total from the sent lines and discounts. After a lost reply, the order is
 * recognised by this total. If the module rounded differently, the order would be placed twice.
 */
export function calculateTotals(sale: Sale): Sale {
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
  // Negative if the discount is higher.
  const total = new Big(sale.totalAmountWithoutDiscount).minus(orderDiscountOf(sale))
  sale.totalAmount = roundToPaisa(total.toNumber())
  return sale
}

/** Returns the order discount in taka. */
export function orderDiscountOf({ discount, totalAmountWithoutDiscount }: Sale): Big {
  const amount = new Big(discount?.discountAmount ?? 0)
  return discount?.isPercentage === 1 ? percentOf(amount, totalAmountWithoutDiscount) : amount
}

/** Returns the promo discount that the total includes, or 0 if the total was calculated from the lines. */
export function promoOf(sale: Sale): number {
  if (!sale.promo?.amount) return 0
  const counted = new Big(sale.totalAmountWithoutDiscount ?? 0).minus(orderDiscountOf(sale))
  return roundToPaisa(counted.minus(sale.totalAmount ?? 0).toNumber())
}

/** Returns the amount that was paid before the order was edited. 0 for a new sale. */
export function paidBefore({ isOrderUpdate, previousPaidAmount = 0 }: Sale): number {
  return isOrderUpdate ? previousPaidAmount : 0
}

/** Returns the amount that the customer has to pay now. A negative amount is paid back by the shop. */
export function dueOf(sale: Sale): number {
  return roundToPaisa(new Big(sale.totalAmount ?? 0).minus(paidBefore(sale)).toNumber())
}

/** Returns the price of one unit without VAT. Without a wholesale price, the usual price applies. */
export function unitPriceOf(line: SaleLine, isWholeSale = false): number | undefined {
  return (isWholeSale ? line.wholeSalePrice : undefined) ?? line.discountedPrice
}

function quantityOf(line: SaleLine): number {
  return line.quantity ?? missing('quantity', line)
}

function missing(what: string, { productName }: SaleLine): never {
  throw new Error(`"${productName}" has no ${what}`)
}
