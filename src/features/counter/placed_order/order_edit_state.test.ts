import 'fake-indexeddb/auto'
import '../../../../tests/played_phone'
import { expect, it } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { told } from '../../../../tests/told'
import { pageStack } from '../../../app/page_stack'
import { knownFailures } from '../../../common/api/known_failures'
import { Cart } from '../cart/cart'
import { SaleDiscount } from '../cart/sale'
import { dueOf } from '../cart/totals'
import { OrderRepository } from '../orders/order_repository'
import { OrderPlacement } from '../payment/order_placement'
import { OrderEditState } from './order_edit_state'

it('finishes a refund only when the back-end has accepted the order', async () => {
  const backend = playBackend()
  const cart = new Cart()
  // The order costs 446 taka, of which 200 are paid.
  await cart.takeUpOrder(await new OrderRepository().getDetails('1'))
  cart.removeLine(cart.sale.products![0]!)
  const page = pageStack.push(() => null)
  const state = new OrderEditState(page)

  await backend.answer({ method: 'PUT', path: 'pos/v1/orders/1', status: 422 })
  await state.settleBill()
  expect([told(), pageStack.top.value]).toEqual([[knownFailures.generic], page])
  expect([dueOf(cart.sale), cart.sale.paidAmount]).toEqual([-150, 200])

  await state.settleBill()
  expect(told()).toHaveLength(2)
  expect(pageStack.top.value?.name).toBe('PosOrderSuccessView')
  const paid = (await backend.requests()).flatMap(({ fields }) => new Map(fields).get('paid_amount') ?? [])
  expect(paid).toEqual(['-150.0', '-150.0'])
})

it('does not send an order without lines', async () => {
  const backend = playBackend()
  const cart = new Cart()
  await cart.takeUpOrder(await new OrderRepository().getDetails('1'))
  for (const line of [...cart.sale.products!]) cart.removeLine(line)
  const page = pageStack.push(() => null)
  await new OrderEditState(page).settleBill()
  expect(pageStack.top.value).toBe(page)
  expect((await backend.requests()).map(({ method }) => method)).toEqual(['GET'])
})

it('asks before leaving an edited order, but not before leaving an unchanged one', async () => {
  playBackend()
  const cart = new Cart()
  await cart.takeUpOrder(await new OrderRepository().getDetails('40'))
  const open = () => {
    const page = pageStack.push(() => null)
    new OrderEditState(page)
    return page
  }
  const untouched = open()
  pageStack.back()
  expect(untouched.isOpen).toBe(false)
  const edited = open()
  cart.removeLine(cart.sale.products![0]!)
  pageStack.back()
  expect([edited.isOpen, pageStack.top.value?.kind]).toEqual([true, 'dialog'])
})

it('warns of a discount that exceeds the bill, but not of one that exceeds what is left to pay', async () => {
  playBackend()
  const cart = new Cart()
  await cart.takeUpOrder(await new OrderRepository().getDetails('1'))
  const warnsOf = (discountAmount: number) => {
    cart.setDiscount(Object.assign(new SaleDiscount(), { discountAmount }))
    return new OrderEditState(pageStack.push(() => null)).hasDiscountWarning.value
  }
  const { totalAmountWithoutDiscount: bill = 0 } = cart.sale
  expect([warnsOf(bill * 0.6), warnsOf(bill + 1)]).toEqual([false, true])
})

const switchVat = (state: OrderEditState) => {
  const { isVatEnable } = state.sale.value
  state.menu.value[1]!.open?.()
  expect(state.sale.value.isVatEnable).toBe(!isVatEnable)
}

it.each<[string, change: (state: OrderEditState) => unknown, promo: string]>([
  ['the promo if nothing was changed', () => undefined, '20'],
  [
    'the promo if VAT was switched off and on again',
    state => {
      switchVat(state)
      switchVat(state)
    },
    '20',
  ],
  ['no promo if something was added', () => new Cart().sellEntry({ price: 54, vatPercentage: 0 }), '0'],
])('books a full payment with %s', async (_, change, promo_discount) => {
  playBackend()
  const orders = new OrderRepository()
  const cart = new Cart()
  await cart.takeUpOrder(await orders.getDetails('40'))
  const page = pageStack.push(() => null)
  const state = new OrderEditState(page)
  change(state)
  cart.recount()
  const amount = dueOf(cart.sale)
  await new OrderPlacement(page, cart).placePosOrder({ amount, method: 'cod' })
  const { price } = await orders.getDetails('40')
  expect(price).toMatchObject({ promo_discount, paid: String(amount), due: '0' })
})
