import Big from 'big.js'
import { NumberFormatterUtil } from '../../../common/formats/number_formatter_util'
import type { PosOrderJourney } from './pos_order_journey'
import type { PosOrderProduct } from './pos_order_product'

/** The cart's totals. Sums are made on decimals, so that no paisa is lost between the lines and the bill. */
export class DbPriceCalculation {
  /**
   * Computes all totals anew. VAT counts on the price after the item discount; the order discount is taken last,
   * from lines, VAT and delivery together. A line without a price or a quantity fails it, and nothing has changed.
   */
  static getTotalPrice(cart: PosOrderJourney): PosOrderJourney {
    const lines = (cart.products ?? []).map(line => {
      const unitPrice = getSingleItemPrice(line, cart.isWholeSaleEnable) ?? missing('price', line)
      const price = new Big(unitPrice).times(quantityOf(line))
      const vat = cart.isVatEnable ? percentOf(price, line.vatPercentage) : new Big(0)
      return { line, price, vat, discount: new Big(line.discountAmount ?? 0).times(quantityOf(line)) }
    })
    for (const { line, vat } of lines) line.vatAmount = vat.toNumber()

    const prices = sum(lines.map(({ price }) => price))
    const vat = sum(lines.map(({ vat }) => vat))
    cart.totalVat = vat.toNumber()
    cart.totalAmountWithoutVat = prices.toNumber()
    cart.totalItemDiscount = sum(lines.map(({ discount }) => discount)).toNumber()
    cart.totalAmountWithoutDiscount = sum([prices, vat, cart.deliveryCharge?.deliveryAmount]).toNumber()
    return DbPriceCalculation.getTotalPriceWithDiscount(cart)
  }

  /** Applies the order discount, or its removal, to the totals as they stand. It may exceed them. */
  static getTotalPriceWithDiscount(cart: PosOrderJourney): PosOrderJourney {
    const total = new Big(cart.totalAmountWithoutDiscount ?? 0).minus(getOrderDiscount(cart))
    cart.totalAmount = NumberFormatterUtil.doubleRoundUp(total.toNumber())
    return cart
  }
}

/** The order discount in taka. */
export function getOrderDiscount({ discount, totalAmountWithoutDiscount }: PosOrderJourney): Big {
  const amount = new Big(discount?.discountAmount ?? 0)
  return discount?.isPercentage === 1 ? percentOf(amount, totalAmountWithoutDiscount) : amount
}

export function sum(amounts: readonly (Big | number | undefined)[]): Big {
  return amounts.reduce<Big>((total, amount) => total.plus(amount ?? 0), new Big(0))
}

/** `whole` and `percentage` may change places. */
export function percentOf(whole: Big | number, percentage: number | undefined): Big {
  return new Big(whole).times(percentage ?? 0).times('0.01')
}

/** For one unit, without VAT. A line without a wholesale price is sold at its usual one. */
export function getSingleItemPrice(line: PosOrderProduct, isWholeSale = false): number | undefined {
  return (isWholeSale ? line.wholeSalePrice : undefined) ?? line.discountedPrice
}

function quantityOf(line: PosOrderProduct): number {
  return line.quantity ?? missing('quantity', line)
}

function missing(what: string, { productName }: PosOrderProduct): never {
  throw new Error(`"${productName}" has no ${what}`)
}
