import { sum } from '../../../common/formats/decimals'
import type { Partner } from '../../../common/receipts/partner'
import type { Receipt } from '../../../common/receipts/receipt'
import type { Sale } from '../cart/sale'
import { orderDiscountOf, paidBefore, unitPriceOf } from '../cart/totals'

/** Creates a receipt from the sale itself, without asking the back-end. */
export function saleReceipt(sale: Sale, partner: Partner): Receipt {
  return {
    partner,
    customer: sale.customer,
    products: (sale.products ?? []).map(line => ({
      productName: line.productName,
      quantity: line.quantity,
      price: unitPriceOf(line, sale.isWholeSaleEnable),
    })),
    orderId: sale.orderId,
    totalAmount: sale.totalAmount ?? 0,
    isVatApplied: sale.isVatEnable ?? false,
    vatAmount: sale.totalVat,
    discount: orderDiscountOf(sale).toNumber(),
    promo: sale.promo?.amount,
    paidAmount: sum([paidBefore(sale), sale.paidAmount]).toNumber(),
    deliveryCharge: sale.deliveryCharge?.deliveryAmount,
  }
}
