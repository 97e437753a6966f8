import type { PrinterDataModel } from '../../../common/receipts/printer_data_model'
import { getOrderDiscount, sum } from '../cart/db_price_calculation'
import type { Partner } from '../cart/partner'
import { PosOrderDiscount, type PosOrderJourney } from '../cart/pos_order_journey'

/** The receipt of the sale that the cart still holds. */
export function saleReceipt(cart: PosOrderJourney, partner: Partner): PrinterDataModel {
  const paidBefore = cart.isOrderUpdate ? cart.previousPaidAmount : 0
  return {
    partner,
    customer: cart.customer,
    products: cart.products ?? [],
    orderId: cart.orderId,
    totalAmount: cart.totalAmount ?? 0,
    isVatApplied: cart.isVatEnable ?? false,
    vatAmount: cart.totalVat,
    discount: getDiscountModelForPrinter(cart),
    paidAmount: sum([paidBefore, cart.paidAmount]).toNumber(),
    isWholesale: cart.isWholeSaleEnable ?? false,
  }
}

/** The order's discount in taka, also when it was given as a percentage. */
function getDiscountModelForPrinter(cart: PosOrderJourney): PosOrderDiscount {
  const discount = new PosOrderDiscount()
  discount.isPercentage = 0
  discount.discountAmount = getOrderDiscount(cart).toNumber()
  return discount
}
