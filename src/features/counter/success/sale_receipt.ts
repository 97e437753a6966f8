import { sum } from '../../../common/formats/decimals'
import type { Partner } from '../../../common/receipts/partner'
import type { Receipt } from '../../../common/receipts/receipt'
import type { Sale } from '../cart/sale'
import { orderDiscountOf, paidBefore } from '../cart/totals'

/** The receipt of the sale that the cart still holds. An edited order's delivery is part of its sub-total. */
export function saleReceipt(sale: Sale, partner: Partner): Receipt {
  return {
    partner,
    customer: sale.customer,
    products: sale.products ?? [],
    orderId: sale.orderId,
    totalAmount: sale.totalAmount ?? 0,
    isVatApplied: sale.isVatEnable ?? false,
    vatAmount: sale.totalVat,
    // In taka, also when it was given as a percentage.
    discount: { discountAmount: orderDiscountOf(sale).toNumber() },
    paidAmount: sum([paidBefore(sale), sale.paidAmount]).toNumber(),
    isWholesale: sale.isWholeSaleEnable ?? false,
  }
}
