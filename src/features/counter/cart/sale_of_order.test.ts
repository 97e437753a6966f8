import { expect, it } from 'vitest'
import { JsonFields } from '../../../common/api/json_fields'
import { readOrderDetail } from '../orders/order_detail'
import { saleOfOrder } from './sale_of_order'
import { calculateTotals } from './totals'

const price = {
  discounted_price: 1150.0,
  discounted_price_without_vat: '1110',
  vat: 50,
  order_discount: '20.0',
  paid: 500,
  due: 650,
  delivery_charge: 60,
}
const items = [
  { id: 31, sku_id: 70, name: 'চাল', quantity: 2, unit_discounted_price_without_vat: '400' },
  {
    id: 32,
    quantity: '1.5',
    unit_discounted_price_without_vat: 0,
    combination: [{ option_value_name: 'লাল' }, {}],
  },
]
const load = (order: object) => saleOfOrder(readOrderDetail(new JsonFields(order)))

it('converts a placed order to a sale that can be edited', () => {
  const customer = { id: '17', name: 'রহিম', mobile: '01700000000', pro_pic: 'a.png', address: 'ঢাকা' }
  const cart = load({ id: 9, payment_status: 'due', price, items, customer })
  expect(cart).toMatchObject({
    orderId: '9',
    paymentStatus: 'due',
    isOrderUpdate: true,
    totalAmount: 1150,
    totalAmountWithoutDiscount: 1110,
    totalVat: 50,
    isVatEnable: true,
    initialPriceWithoutVat: 1120,
    paidAmount: 500,
    previousPaidAmount: 500,
    dueAmount: 650,
    initialQuantity: 3.5,
    deliveryCharge: { isDeliveryEnable: true, deliveryAmount: 60 },
    discount: { discountAmount: 20, isPercentage: 0, discountDetails: '' },
    promo: { id: '0', name: undefined },
    customer: { id: '17', image: 'a.png', phoneNumber: '01700000000', address: undefined },
  })
  expect(cart.products).toMatchObject([
    { id: 31, skuId: '70', orderSkuId: '31', discountedPrice: 400, discountAmount: 0 },
    { id: 32, skuId: undefined, orderSkuId: '32', quantity: 1.5, variationNameList: ['লাল'] },
  ])
})

it('converts an order without lines, VAT, discount and delivery charge', () => {
  const cart = load({ price: { discounted_price: 80, delivery_charge: 0 } })
  expect(cart).toMatchObject({
    products: [],
    isVatEnable: false,
    totalVat: 0,
    totalItemDiscount: 0,
    initialPriceWithoutVat: 80,
    deliveryCharge: undefined,
  })
})

it.each([
  ['whose discount and total were both rounded up', { order_discount: 12.38, discounted_price: 152.63 }],
  ['that also has a promo', { order_discount: 12.38, promo_discount: 20, discounted_price: 132.63 }],
  ['whose discount was not rounded', { order_discount: 12, discounted_price: 153 }],
])('calculates the same total as the back-end for an order %s', (_, price) => {
  const item = { id: 31, quantity: 1, unit_discounted_price_without_vat: 165 }
  const cart = load({ price, items: [item] })
  expect(calculateTotals(cart).totalAmount).toBe(price.discounted_price + (cart.promo!.amount ?? 0))
})

it.each([
  ['prices', { items }],
  ['a total', { price: { vat: 5 } }],
  ['a quantity on each line', { price, items: [{ ...items[0], quantity: null }] }],
  ['a price on each line', { price, items: [{ ...items[0], unit_discounted_price_without_vat: null }] }],
])('refuses an order without %s', (_what, order) => {
  expect(() => load(order)).toThrow()
})
