import { expect, it } from 'vitest'
import { Sale } from '../cart/sale'
import { SaleLine } from '../cart/sale_line'
import { saleReceipt } from './sale_receipt'

it.each([
  ['a percentage in taka', { isPercentage: 1, discountAmount: 10 }, 50],
  ['an amount in taka unchanged', { discountAmount: 30 }, 30],
  ['no discount as 0', undefined, 0],
])('prints %s', (_, discount, printed) => {
  const cart = Object.assign(new Sale(), { totalAmountWithoutDiscount: 500, discount })
  expect(saleReceipt(cart, {}).discount).toBe(printed)
})

it('includes the amount that was paid before an order was edited', () => {
  const cart = Object.assign(new Sale(), { previousPaidAmount: 300, paidAmount: 200 })
  expect(saleReceipt(cart, {}).paidAmount).toBe(200)
  cart.isOrderUpdate = true
  expect(saleReceipt(cart, {}).paidAmount).toBe(500)
})

it.each([
  [false, 150],
  [true, 130],
])('prints the charged price if wholesale is %s', (isWholeSaleEnable, price) => {
  const line = Object.assign(new SaleLine(), { quantity: 2, discountedPrice: 150, wholeSalePrice: 130 })
  const cart = Object.assign(new Sale(), { isWholeSaleEnable, products: [line] })
  expect(saleReceipt(cart, {}).products).toMatchObject([{ quantity: 2, price }])
})
