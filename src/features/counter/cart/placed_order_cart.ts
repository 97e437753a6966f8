import Big from 'big.js'
import { StringExtension } from '../../../common/formats/all_extension'
import type { Customer, OrderDetail, OrderItems, Price } from '../orders/order_detail'
import { sum } from './db_price_calculation'
import { rememberLoadedOrder } from './loaded_order'
import {
  OrderDelivery,
  PosOrderCustomer,
  PosOrderDiscount,
  PosOrderJourney,
  PosOrderPromo,
} from './pos_order_journey'
import { PosOrderProduct } from './pos_order_product'

const { toDouble } = StringExtension

/**
 * A placed order as a cart, for editing. Its totals are the order's own until something changes. Fails when the
 * order has no total, or a line no price or quantity: such an order can't be counted anew.
 */
export function setOrderDataIntoDatabase(order: OrderDetail): PosOrderJourney {
  const { price } = order
  if (!price) throw new Error('The order has no prices')
  const total = required(price.discounted_price, 'total')
  const vat = toDouble(price.vat) ?? 0
  const discount = toDouble(price.order_discount) ?? 0
  const paid = toDouble(price.paid)

  const cart = new PosOrderJourney()
  cart.products = order.items?.map(generateModel) ?? []
  cart.customer = order.customer && customerOf(order.customer)
  cart.discount = new PosOrderDiscount()
  cart.discount.discountAmount = discount
  cart.discount.isPercentage = 0
  cart.discount.discountDetails = ''
  cart.promo = new PosOrderPromo()
  cart.promo.id = '0'
  cart.promo.name = order.promo_code
  cart.promo.amount = toDouble(price.promo_discount)
  cart.deliveryCharge = getDeliveryInfo(price)
  cart.totalAmountWithoutDiscount = toDouble(price.discounted_price_without_vat)
  cart.totalAmount = total
  cart.totalVat = vat
  cart.isVatEnable = vat > 0
  cart.totalItemDiscount = toDouble(price.product_discount) ?? 0
  cart.paidAmount = paid
  cart.dueAmount = toDouble(price.due)
  cart.orderId = order.id?.toString()
  cart.paymentStatus = order.payment_status
  cart.isOrderUpdate = true
  cart.initialQuantity = sum(cart.products.map(({ quantity }) => quantity)).toNumber()
  cart.initialPriceWithoutVat = new Big(total).minus(vat).plus(discount).toNumber()
  cart.previousPaidAmount = paid
  rememberLoadedOrder(cart)
  return cart
}

function generateModel(item: OrderItems): PosOrderProduct {
  const line = new PosOrderProduct()
  line.id = item.id
  line.skuId = item.sku_id?.toString()
  line.orderSkuId = item.id?.toString()
  line.productName = item.name
  line.productImage = item.app_thumb
  line.originalPrice = toDouble(item.unit_original_price)
  line.discountedPrice = required(item.unit_discounted_price_without_vat, `price of "${item.name}"`)
  line.wholeSalePrice = line.discountedPrice
  line.discountAmount = toDouble(item.unit_discount) ?? 0
  line.vatPercentage = toDouble(item.vat_percentage) ?? 0
  line.quantity = required(item.quantity, `quantity of "${item.name}"`)
  line.maxQuantity = 100000
  line.variationNameList = item.combination?.flatMap(option => option.option_value_name ?? []) ?? []
  return line
}

function customerOf({ id, name, mobile, pro_pic }: Customer): PosOrderCustomer {
  const customer = new PosOrderCustomer()
  customer.id = id
  customer.name = name
  customer.image = pro_pic
  customer.phoneNumber = mobile
  return customer
}

function getDeliveryInfo(price: Price): OrderDelivery | undefined {
  const charge = toDouble(price.delivery_charge) ?? 0
  if (charge <= 0) return undefined
  const delivery = new OrderDelivery()
  delivery.isDeliveryEnable = true
  delivery.deliveryAmount = charge
  return delivery
}

function required(text: string, what: string): number {
  const value = toDouble(text)
  if (value === undefined) throw new Error(`The order has no ${what}`)
  return value
}
