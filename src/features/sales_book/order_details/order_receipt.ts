import { readNumber } from '../../../common/formats/amounts'
import type { Partner } from '../../../common/receipts/partner'
import type { Receipt } from '../../../common/receipts/receipt'
import type { OrderDetail } from '../../counter/orders/order_detail'

/** Returns the receipt of a placed order. Undefined if a required amount is missing or not a number. */
export function orderReceipt(order: OrderDetail, partner: Partner): Receipt | undefined {
  const { price, customer, items = [] } = order
  const [total, vat, discount, paid] = [
    price?.discounted_price,
    price?.vat,
    price?.order_discount,
    price?.paid,
  ].map(readNumber)
  const products = items.map(item => ({
    productName: item.name,
    price: readNumber(item.unit_discounted_price_without_vat),
    quantity: readNumber(item.quantity),
  }))
  const isNone = (amount: number | undefined) => amount === undefined
  if (products.some(line => isNone(line.price) || isNone(line.quantity))) return undefined
  if (total === undefined || paid === undefined || discount === undefined || isNone(vat)) return undefined
  return {
    partner,
    customer: customer && { name: customer.name, phoneNumber: customer.mobile },
    products,
    orderId: order.id?.toString(),
    totalAmount: total,
    isVatApplied: true,
    vatAmount: vat,
    discount,
    promo: readNumber(price?.promo_discount),
    paidAmount: paid,
    deliveryCharge: readNumber(price?.delivery_charge),
  }
}
