import 'fake-indexeddb/auto'
import { beforeEach, expect, it, vi } from 'vitest'
import { clearOwnerData } from '../../../app/clear_owner_data'
import { LocalDatabase } from '../../../local_database/local_database'
import { ChannelData, Product, Variation } from '../../catalogue/data/product'
import { Cart } from './cart'
import { Sale, SaleCustomer, SaleDelivery, SaleDiscount } from './sale'
import { SaleLine } from './sale_line'
import { dueOf } from './totals'

const cart = new Cart()
beforeEach(() => cart.clear())

const stored = async () => (await LocalDatabase.records('posOrderJourneyBox'))[0]
const rice = sellable(7, 70)
const padEntry = { name: '', price: 5, vatPercentage: 0 }
const lines = () =>
  cart.sale.products?.map(({ skuId, quantity, discountedPrice }) => [skuId, quantity, discountedPrice])

it('adds each tapped product synchronously, from any instance', async () => {
  cart.sell(rice)
  cart.sell(sellable(7, 71))
  new Cart().sell(rice)
  expect(lines()).toEqual([
    ['70', 2, 100],
    ['71', 1, 100],
  ])
  expect(await stored()).toBe(cart.sale)
})

it('stores the sale after each change: customer set, customer removed, product added', async () => {
  cart.setCustomer(new SaleCustomer())
  expect((await stored())?.customer).toBeDefined()
  cart.setCustomer(undefined)
  expect((await stored())?.customer).toBeUndefined()
  cart.sell(rice)
  expect(lines()).toEqual([['70', 1, 100]])
  expect(await stored()).toBe(cart.sale)
})

it('does not store a cleared sale again when a change comes late', async () => {
  cart.sell(rice)
  const line = cart.sale.products![0]!
  cart.clear()
  cart.setVat(false)
  cart.setPayment(5, 'cod')
  expect(() => cart.replaceLine(line)).toThrow()
  cart.setOrderId('9')
  expect(await stored()).toBeUndefined()
})

it("clears the cart in memory when the owner's data is cleared", async () => {
  cart.sell(rice)
  await clearOwnerData()
  cart.setPayment(5, 'cod')
  expect(cart.lineCount).toBe(0)
  expect(await stored()).toBeUndefined()
})

it('keeps a sale that was begun while the stored one was being read', async () => {
  const reading = cart.takeUpStored()
  cart.setCustomer(undefined)
  cart.sell(rice)
  await reading
  expect(cart.lineCount).toBe(1)
})

it('distinguishes a quick-sell line from a product with the same id', () => {
  const random = vi.spyOn(Math, 'random').mockReturnValueOnce(0).mockReturnValueOnce(0).mockReturnValue(0.5)
  cart.sell(sellable(1, 100000))
  const { skuId } = cart.sellEntry(padEntry)
  random.mockRestore()
  expect(skuId).toBe('95000')

  cart.sell(sellable(2, 95000))
  cart.sellEntry({ ...padEntry, price: 50 }, skuId)
  expect(lines()).toEqual([
    ['100000', 1, 100],
    ['95000', 1, 50],
    ['95000', 1, 100],
  ])

  cart.removeLine(cart.sale.products![2]!)
  cart.removeEntry(skuId)
  cart.removeEntry(skuId)
  expect(lines()).toEqual([['100000', 1, 100]])

  const again = cart.sellEntry({ ...padEntry, price: 51 }, skuId)
  expect(lines()?.at(-1)).toEqual([again.skuId, 1, 51])
})

it('keeps the name, quantity and discount from the cart after further key presses on the pad', () => {
  const { skuId } = cart.sellEntry({ ...padEntry, name: 'আইটেম ১' })
  const [line] = cart.sale.products!
  Object.assign(line!, {
    quantity: 3,
    originalPrice: 9,
    discountAmount: 2,
    discountedPrice: 7,
    wholeSalePrice: 6,
  })
  cart.nameEntry('চাল', skuId)
  expect(line).toMatchObject({ productName: 'চাল', quantity: 3, discountedPrice: 7 })
  cart.sellEntry({ ...padEntry, name: 'আইটেম ১', price: 50 }, skuId)
  expect(line).toMatchObject({
    productName: 'চাল',
    quantity: 3,
    originalPrice: 50,
    discountedPrice: 48,
    wholeSalePrice: undefined,
  })
  cart.nameEntry('', skuId)
  cart.sellEntry({ ...padEntry, name: 'আইটেম ১', price: 1 }, skuId)
  expect(line).toMatchObject({ productName: 'আইটেম ১', discountedPrice: 0 })
})

it.each<[string, (line: SaleLine) => unknown]>([
  ['in the cart', line => cart.removeLine(line)],
  ['on the pad', ({ skuId }) => cart.removeEntry(skuId)],
])(
  'removes the order discount when the last line is removed %s, except from a placed order',
  async (_, remove) => {
    const left = []
    for (const isOrderUpdate of [false, true]) {
      cart.replaceSale(Object.assign(new Sale(), { isOrderUpdate }))
      cart.sellEntry(padEntry)
      cart.sellEntry(padEntry)
      cart.setDiscount(new SaleDiscount())
      for (const line of [...cart.sale.products!]) {
        await remove(line)
        left.push(cart.sale.discount !== undefined)
      }
    }
    expect(left).toEqual([true, false, true, true])
  },
)

it('finds a line by its SKU and its id in the placed order', () => {
  const line = (skuId: string, orderSkuId: string | undefined, quantity: number) =>
    Object.assign(new SaleLine(), { id: 7, skuId, orderSkuId, quantity })
  const sale = new Sale()
  sale.products = [line('70', '31', 1), line('71', '32', 1), line('70', 'custom_1', 1)]
  cart.replaceSale(sale)
  cart.replaceLine(line('70', 'custom_1', 5))
  cart.removeLine(line('71', '32', 9))
  cart.removeLine(line('71', '32', 9))
  expect(sale.products.map(({ orderSkuId, quantity }) => [orderSkuId, quantity])).toEqual([
    ['31', 1],
    ['custom_1', 5],
  ])
})

it('removes an exchanged line when the next product is added', () => {
  cart.sell(rice)
  Object.assign(cart.sale, { isExchange: true, exchangeSkuId: '70' })
  cart.sell(sellable(8, 80))
  expect(lines()).toEqual([['80', 1, 100]])
  expect(cart.sale).toMatchObject({ isExchange: false, exchangeSkuId: '0' })
})

it('calculates the due and the added units of an edited order', () => {
  const sale = Object.assign(new Sale(), {
    products: [Object.assign(new SaleLine(), { discountedPrice: 200, quantity: 2.5 })],
    isOrderUpdate: true,
    initialQuantity: 5,
    previousPaidAmount: 200,
    deliveryCharge: Object.assign(new SaleDelivery(), { deliveryAmount: 60 }),
    discount: Object.assign(new SaleDiscount(), { discountAmount: 10, isPercentage: 1 }),
  })
  cart.replaceSale(sale)
  cart.recount()
  expect([dueOf(sale), cart.addedUnits]).toEqual([304, 0])

  cart.setPayment(300, 'cod')
  expect(sale).toMatchObject({ paidAmount: 300, dueAmount: 4 })
  sale.isOrderUpdate = false
  cart.setPayment(300, 'cod')
  expect(sale.dueAmount).toBe(204)

  // The back-end's total can contain fractions of a paisa.
  sale.totalAmount = 42.105
  cart.setPayment(42.11, 'cod')
  expect(sale.dueAmount).toBe(0)
})

function sellable(id: number, skuId: number) {
  const channel = Object.assign(new ChannelData(), { originalPrice: '100' })
  const variation = Object.assign(new Variation(), { skuId, channelData: [channel] })
  return Object.assign(new Product(), { id, name: 'চাল', variations: [variation] })
}
