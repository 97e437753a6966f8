import 'fake-indexeddb/auto'
import '../../../../tests/played_phone'
import { beforeEach, expect, it } from 'vitest'
import { type Handle, PageStack } from '../../../app/page_stack'
import { toasts } from '../../../common/ui/toasts/toasts'
import { Cart } from '../cart/cart'
import { Sale } from '../cart/sale'
import { SaleLine } from '../cart/sale_line'
import { CartLineState } from './cart_line_state'

const cart = new Sale()
let line: SaleLine
let page: Handle<'Refresh'>

function edit(changes: Partial<SaleLine> = {}, isWholesale = false) {
  line = Object.assign(new SaleLine(), {
    skuId: '7',
    productName: 'চাল',
    originalPrice: 50,
    discountedPrice: 40,
    discountAmount: 10,
    wholeSalePrice: 35,
    quantity: 2,
    maxQuantity: 1000,
    ...changes,
  })
  cart.products = [line]
  cart.isWholeSaleEnable = isWholesale
  page = new PageStack().push(() => null) as Handle<unknown> as Handle<'Refresh'>
  return new CartLineState(page, line)
}

beforeEach(() => {
  Cart.current = cart
})

it('changes the quantity by 1 within the limits, and continues from a typed one', () => {
  const state = edit({ quantity: 999 })
  state.plus()
  state.plus()
  expect(state.quantity.value).toBe('1000.0')

  const half = edit({ quantity: 0.5 })
  half.minus()
  expect([half.quantity.value, half.total.value]).toEqual(['0.0', '৳0.0'])

  const typed = edit()
  typed.changeQuantity('5')
  expect(typed.total.value).toBe('৳200.0')
  typed.plus()
  expect(typed.quantity.value).toBe('6.0')
})

it('keeps a typed quantity when the price changes, and the old name when the new one is empty', async () => {
  const state = edit()
  state.changeQuantity('5')
  state.changePrice('90')
  state.name.value = ' '
  expect(state.total.value).toBe('৳400.0')
  state.save()
  expect(await page.result).toBe('Refresh')
  expect(line).toMatchObject({
    productName: 'চাল',
    quantity: 5,
    originalPrice: 90,
    discountAmount: 10,
    discountedPrice: 80,
  })
})

it('disables the button while the discount is higher than the price', () => {
  const state = edit()
  state.changeDiscount('60')
  expect(state.isSaveEnabled.value).toBe(false)
  state.save()
  expect(line.discountAmount).toBe(10)
  state.changePrice('60')
  expect(state.isSaveEnabled.value).toBe(true)
  state.changeDiscount('60.01')
  state.changeDiscount('')
  expect(state.isSaveEnabled.value).toBe(true)
})

it.each([
  ['an empty price', (state: CartLineState) => state.changePrice('')],
  ['an empty discount', (state: CartLineState) => state.changeDiscount('')],
  ['an empty quantity', (state: CartLineState) => state.changeQuantity('')],
  ['a price below the discount', (state: CartLineState) => state.changePrice('9.99')],
])('refuses %s and leaves the line unchanged', (_, type) => {
  const state = edit()
  type(state)
  const before = { ...line }
  state.save()
  expect(toasts.toasts.value.at(-1)).toMatchObject({
    kind: 'warning',
    message: 'Please Give Valid Input',
  })
  expect([page.isOpen, { ...line }]).toEqual([true, before])
})

it('changes only the wholesale price if the cart is sold wholesale', async () => {
  const state = edit({}, true)
  expect([state.price.value, state.total.value]).toEqual(['35.0', '৳70.0'])
  state.changePrice('9.5')
  state.save()
  await page.result
  expect(line).toMatchObject({
    wholeSalePrice: 9.5,
    originalPrice: 50,
    discountAmount: 10,
    discountedPrice: 40,
  })
})

it('stores no wholesale price for a line without one if the price was not changed', async () => {
  const state = edit({ wholeSalePrice: undefined }, true)
  expect(state.price.value).toBe('40.0')
  state.changeQuantity('3')
  state.save()
  await page.result
  expect(line).toMatchObject({ quantity: 3, wholeSalePrice: undefined })
})

it('removes a line from the cart when its quantity is 0', async () => {
  const state = edit()
  state.changeQuantity('0')
  state.save()
  await page.result
  expect(cart.products).toEqual([])
})
