import { sum } from '../../../common/formats/decimals'
import type { Partner } from '../../../common/receipts/partner'
import type { PrinterDataModel } from '../../../common/receipts/printer_data_model'
import { type Sale, SaleDiscount } from '../cart/sale'
import { orderDiscountOf } from '../cart/totals'

/** The receipt of the sale that the cart still holds. */
export function saleReceipt(cart: Sale, partner: Partner): PrinterDataModel {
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
function getDiscountModelForPrinter(cart: Sale): SaleDiscount {
  const discount = new SaleDiscount()
  discount.isPercentage = 0
  discount.discountAmount = orderDiscountOf(cart).toNumber()
  return discount
}
