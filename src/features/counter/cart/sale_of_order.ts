import Big from 'big.js'
import { readNumber, roundToPaisa } from '../../../common/formats/amounts'
import { sum } from '../../../common/formats/decimals'
import type { Customer, OrderDetail, OrderItem, Price } from '../orders/order_detail'
import { LoadedOrder } from './loaded_order'
import { Sale, SaleCustomer, SaleDelivery, SaleDiscount, SalePromo } from './sale'
import { SaleLine } from './sale_line'
import { calculateTotals } from './totals'

/**
 * Converts a placed order to an editable sale, with the order's own totals. Throws if the total or a line's
 * price or quantity is missing: after a change, the totals couldn't be calculated.
 */
export function saleOfOrder(order: OrderDetail): Sale {
  const { price } = order
  if (!price) throw new Error('The order has no prices')
  const total = required(price.discounted_price, 'total')
  const vat = readNumber(price.vat) ?? 0
  const paid = readNumber(price.paid)

  const sale = new Sale()
  sale.products = order.items?.map(lineOf) ?? []
  sale.customer = order.customer && customerOf(order.customer)
  sale.deliveryCharge = deliveryOf(price)
  sale.isVatEnable = vat > 0
  const discount = discountOf(price, total, calculateTotals(sale).totalAmountWithoutDiscount)
  sale.discount = new SaleDiscount()
  sale.discount.discountAmount = discount
  sale.discount.isPercentage = 0
  sale.discount.discountDetails = ''
  sale.promo = new SalePromo()
  sale.promo.id = '0'
  sale.promo.name = order.promo_code
  sale.promo.amount = readNumber(price.promo_discount)
  sale.totalAmountWithoutDiscount = readNumber(price.discounted_price_without_vat)
  sale.totalAmount = total
  sale.totalVat = vat
  sale.totalItemDiscount = readNumber(price.product_discount) ?? 0
  sale.paidAmount = paid
  sale.dueAmount = readNumber(price.due)
  sale.orderId = order.id?.toString()
  sale.paymentStatus = order.payment_status
  sale.isOrderUpdate = true
  sale.initialQuantity = sum(sale.products.map(({ quantity }) => quantity)).toNumber()
  sale.initialPriceWithoutVat = new Big(total).minus(vat).plus(discount).toNumber()
  sale.previousPaidAmount = paid
  sale.loadedOrder = new LoadedOrder(sale)
  return sale
}

function lineOf(item: OrderItem): SaleLine {
  const line = new SaleLine()
  line.id = item.id
  line.skuId = item.sku_id?.toString()
  line.orderSkuId = item.id?.toString()
  line.productName = item.name
  line.productImage = item.app_thumb
  line.originalPrice = readNumber(item.unit_original_price)
  line.discountedPrice = required(item.unit_discounted_price_without_vat, `price of "${item.name}"`)
  line.discountAmount = readNumber(item.unit_discount) ?? 0
  line.vatPercentage = readNumber(item.vat_percentage) ?? 0
  line.quantity = required(item.quantity, `quantity of "${item.name}"`)
  line.maxQuantity = 100000
  line.variationNameList = item.combination?.flatMap(option => option.option_value_name ?? []) ?? []
  return line
}

export function customerOf({ id, name, mobile, pro_pic }: Customer): SaleCustomer {
  const customer = new SaleCustomer()
  customer.id = id
  customer.name = name
  customer.image = pro_pic
  customer.phoneNumber = mobile
  return customer
}

/**
 * Returns the order discount, corrected so that `bill` minus discount and promo is exactly the order's total.
 * The back-end rounds discount and total separately, which could otherwise leave a due of one paisa.
 */
function discountOf({ order_discount, promo_discount }: Price, total: number, bill = 0): number {
  const discount = readNumber(order_discount) ?? 0
  const promo = readNumber(promo_discount) ?? 0
  const left = roundToPaisa(new Big(bill).minus(promo).minus(total).toNumber())
  return discount > 0 && roundToPaisa(Math.abs(left - discount)) <= 0.01 ? left : discount
}

function deliveryOf(price: Price): SaleDelivery | undefined {
  const charge = readNumber(price.delivery_charge) ?? 0
  if (charge <= 0) return undefined
  const delivery = new SaleDelivery()
  delivery.isDeliveryEnable = true
  delivery.deliveryAmount = charge
  return delivery
}

function required(text: string | undefined, what: string): number {
  const value = readNumber(text)
  if (value === undefined) throw new Error(`The order has no ${what}`)
  return value
}
