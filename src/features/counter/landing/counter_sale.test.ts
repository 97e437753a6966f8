import 'fake-indexeddb/auto'
import { beforeEach, expect, it, vi } from 'vitest'
import '../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../app/page_stack'
import { toasts } from '../../../common/ui/toasts/toasts'
import { Cart } from '../cart/cart'
import { Sale, SaleDiscount } from '../cart/sale'
import { SaleLine } from '../cart/sale_line'
import { CounterSale } from './counter_sale'

const cart = new Cart()
let page: Handle<boolean>

beforeEach(() => {
  pageStack.remove(pageStack.entries.value)
  page = pageStack.push<boolean>(() => null)
})

const open = (isOrderUpdate = false) => new CounterSale(page, isOrderUpdate)

const shown = ({ units, totalAmount }: CounterSale) => ({
  count: units.value,
  amount: totalAmount.value,
})

const line = (quantity: number) =>
  Object.assign(new SaleLine(), { skuId: '7', discountedPrice: 100, quantity })

it.each([
  [[0.5], { count: 1, amount: 50 }],
  [[0.5, 2.7], { count: 3, amount: 320 }],
])('counts at least one unit for each line of %j kilograms', async (quantities, expected) => {
  const counter = open()
  await counter.begin()
  cart.sale.products = quantities.map(line)
  const inCart = counter.openCart()
  pageStack.back()
  await inCart
  expect(shown(counter)).toEqual(expected)
})

it('shows only what was added to a placed order, and returns to the order', async () => {
  const order = { products: [line(2)], isOrderUpdate: true, initialQuantity: 2, previousPaidAmount: 200 }
  cart.replaceSale(Object.assign(new Sale(), order))
  const counter = open(true)
  await counter.begin()
  counter.addQuickSellItem('', 30)
  expect(shown(counter)).toEqual({ count: 1, amount: 30 })
  await counter.openPayment()
  expect(await page.result).toBe(true)
})

it('keeps VAT off in a placed order after the owner has switched it off', async () => {
  const taxed = Object.assign(line(2), { vatPercentage: 5 })
  cart.replaceSale(Object.assign(new Sale(), { products: [taxed], isOrderUpdate: true }))
  cart.setVat(false)
  const counter = open(true)
  await counter.begin()
  const before = counter.totalAmount.value
  counter.addQuickSellItem('', 30)
  expect([before, counter.totalAmount.value]).toEqual([200, 230])
})

it.each<[string, inCart: () => void, isOn: boolean]>([
  ['switched VAT off', () => cart.setVat(false), false],
  [
    'switched VAT off and removed all lines with VAT',
    () => {
      cart.setVat(false)
      cart.removeLine(cart.sale.products!.find(({ vatPercentage }) => vatPercentage)!)
    },
    false,
  ],
  [
    'switched VAT off and on again',
    () => {
      cart.setVat(false)
      cart.setVat(true)
    },
    true,
  ],
])('keeps the VAT setting until the next sale after the owner has %s', async (_, inCart, isOn) => {
  const counter = open()
  await counter.begin()
  const sell = () => {
    counter.addQuickSellItem('', 30)
    cart.addLine(Object.assign(line(1), { vatPercentage: 5 }))
    counter.addQuickSellItem('', 20)
    return cart.sale.isVatEnable
  }
  const before = sell()
  const closing = counter.openCart()
  inCart()
  pageStack.back()
  await closing
  const after = sell()
  await counter.begin()
  expect([before, after, sell()]).toEqual([true, isOn, true])
})

it('restores the current sale after a placed order was edited', async () => {
  const counter = open()
  await counter.begin()
  counter.addQuickSellItem('', 100)
  const salesBook = pageStack.push(() => null)
  const order = Object.assign(new Sale(), { products: [line(2)], isOrderUpdate: true })
  cart.replaceSale(order)
  salesBook.close()
  counter.addQuickSellItem('', 20)
  expect([shown(counter), order.products]).toEqual([{ count: 2, amount: 120 }, [line(2)]])
})

it('does not open the payment page for a negative total', async () => {
  const counter = open()
  await counter.begin()
  const skuId = counter.addQuickSellItem('', 100)
  counter.addQuickSellItem('', 20)
  cart.setDiscount(Object.assign(new SaleDiscount(), { discountAmount: 50 }))
  counter.removeQuickSellItem(skuId)
  await counter.openPayment()
  expect(pageStack.top.value).toBe(page)
  expect(toasts.toasts.value).toHaveLength(1)
})

it('begins a new sale each time one has ended', async () => {
  const counter = open()
  await counter.begin()
  for (const sale of [1, 2]) {
    counter.addQuickSellItem('', 100)
    const paying = counter.openPayment()
    await vi.waitUntil(() => pageStack.top.value !== page)
    cart.end()
    pageStack.back()
    await paying
    expect([counter.saleNumber.value, cart.lineCount]).toEqual([sale, 0])
  }
})
