import { expect, it } from 'vitest'
import { Sale } from '../cart/sale'
import { saleReceipt } from './sale_receipt'

it.each([
  ['a percentage is printed in taka', { isPercentage: 1, discountAmount: 10 }, 50],
  ['taka stay taka', { discountAmount: 30 }, 30],
  ['no discount is 0', undefined, 0],
])('%s', (_, discount, printed) => {
  const cart = Object.assign(new Sale(), { totalAmountWithoutDiscount: 500, discount })
  expect(saleReceipt(cart, {}).discount.discountAmount).toBe(printed)
})

it('counts what was paid before an order was edited', () => {
  const cart = Object.assign(new Sale(), { previousPaidAmount: 300, paidAmount: 200 })
  expect(saleReceipt(cart, {}).paidAmount).toBe(200)
  cart.isOrderUpdate = true
  expect(saleReceipt(cart, {}).paidAmount).toBe(500)
})
