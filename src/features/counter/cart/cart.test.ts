import 'fake-indexeddb/auto'
import { beforeEach, expect, it, vi } from 'vitest'
import { clearOwnerData } from '../../../local_database/clear_owner_data'
import { LocalDatabase } from '../../../local_database/local_database'
import { ChannelData, Product, Variation } from '../../catalogue/data/product'
import { Cart } from './cart'
import { OrderDelivery, PosOrderCustomer, PosOrderDiscount, PosOrderJourney } from './pos_order_journey'
import { PosOrderProduct } from './pos_order_product'

const repository = new Cart()
beforeEach(() => repository.clearOrderJourneyDatabase())

const stored = async () => (await LocalDatabase.getBoxes('posOrderJourneyBox'))[0]
const rice = sellable(7, 70)
const padEntry = { name: '', price: 5, vatPercentage: 0 }
const lines = () =>
  repository.sale.products?.map(({ skuId, quantity, discountedPrice }) => [skuId, quantity, discountedPrice])

it('counts every tap at once, in every instance', async () => {
  repository.setInventoryInfo(rice)
  repository.setInventoryInfo(sellable(7, 71))
  new Cart().setInventoryInfo(rice)
  expect(lines()).toEqual([
    ['70', 2, 100],
    ['71', 1, 100],
  ])
  expect(await stored()).toBe(repository.sale)
})

it('sells one after a customer was picked and removed', async () => {
  await repository.setCustomerInfo(new PosOrderCustomer())
  expect((await stored())?.customer).toBeDefined()
  await repository.setCustomerInfo(undefined)
  expect((await stored())?.customer).toBeUndefined()
  await repository.setInventoryInfo(rice)
  expect(lines()).toEqual([['70', 1, 100]])
  expect(await stored()).toBe(repository.sale)
})

it('lets no late step bring a cleared cart back', async () => {
  await repository.setInventoryInfo(rice)
  const line = repository.sale.products![0]!
  const clearing = repository.clearOrderJourneyDatabase()
  repository.setVatEnableInfo(false)
  await clearing
  await repository.updatePaymentMethod('cod')
  await expect(repository.updateDbItem(line)).rejects.toThrow()
  await expect(repository.updateOrderId('9')).rejects.toThrow()
  expect(await stored()).toBeUndefined()
})

it('goes with its owner, from memory too', async () => {
  await repository.setInventoryInfo(rice)
  await clearOwnerData()
  await repository.updatePaymentMethod('cod')
  expect(repository.getProductsCount()).toBe(0)
  expect(await stored()).toBeUndefined()
})

it('keeps a cart that was begun while the stored one was being read', async () => {
  const reading = repository.getPosOrderDatabaseData()
  repository.setCustomerInfo(undefined)
  repository.setInventoryInfo(rice)
  await reading
  expect(repository.getProductsCount()).toBe(1)
})

it('never mixes up a line of the quick-sell pad with any other', async () => {
  const random = vi.spyOn(Math, 'random').mockReturnValueOnce(0).mockReturnValueOnce(0).mockReturnValue(0.5)
  await repository.setInventoryInfo(sellable(1, 100000))
  const { skuId } = await repository.setQuickSellInfo(padEntry, true)
  random.mockRestore()
  expect(skuId).toBe('95000')

  await repository.setInventoryInfo(sellable(2, 95000))
  await repository.setQuickSellInfo({ ...padEntry, price: 50 }, false, skuId)
  expect(lines()).toEqual([
    ['100000', 1, 100],
    ['95000', 1, 50],
    ['95000', 1, 100],
  ])

  await repository.removeDbItem(repository.sale.products![2]!)
  await repository.removeQuickSellLastItem(skuId)
  await repository.removeQuickSellLastItem(skuId)
  expect(lines()).toEqual([['100000', 1, 100]])

  const again = await repository.setQuickSellInfo({ ...padEntry, price: 51 }, false, skuId)
  expect(lines()?.at(-1)).toEqual([again.skuId, 1, 51])
})

it('leaves what was changed in the cart alone when the pad goes on with the line', async () => {
  const { skuId } = await repository.setQuickSellInfo({ ...padEntry, name: 'আইটেম ১' }, true)
  const [line] = repository.sale.products!
  Object.assign(line!, { quantity: 3, originalPrice: 9, discountAmount: 2, discountedPrice: 7 })
  await repository.nameQuickSellItem('চাল', skuId)
  expect(line).toMatchObject({ productName: 'চাল', quantity: 3, discountedPrice: 7 })
  await repository.setQuickSellInfo({ ...padEntry, name: 'আইটেম ১', price: 50 }, false, skuId)
  expect(line).toMatchObject({ productName: 'চাল', quantity: 3, originalPrice: 50, discountedPrice: 48 })
  await repository.nameQuickSellItem('', skuId)
  await repository.setQuickSellInfo({ ...padEntry, name: 'আইটেম ১', price: 1 }, false, skuId)
  expect(line).toMatchObject({ productName: 'আইটেম ১', discountedPrice: 0 })
})

it.each<[string, (line: PosOrderProduct) => unknown]>([
  ['in the cart', line => repository.removeDbItem(line)],
  ['on the pad', ({ skuId }) => repository.removeQuickSellLastItem(skuId)],
])(
  'ends the order discount with the last line that is removed %s, but for a placed order',
  async (_, remove) => {
    const left = []
    for (const isOrderUpdate of [false, true]) {
      await repository.setWholeOrderJourney(Object.assign(new PosOrderJourney(), { isOrderUpdate }))
      await repository.setQuickSellInfo(padEntry, true)
      await repository.setQuickSellInfo(padEntry, true)
      await repository.updateOrderDiscount(new PosOrderDiscount())
      for (const line of [...repository.sale.products!]) {
        await remove(line)
        left.push(repository.sale.discount !== undefined)
      }
    }
    expect(left).toEqual([true, false, true, true])
  },
)

it('finds a line by its SKU and its place in the placed order', async () => {
  const line = (skuId: string, orderSkuId: string | undefined, quantity: number) =>
    Object.assign(new PosOrderProduct(), { id: 7, skuId, orderSkuId, quantity })
  const cart = new PosOrderJourney()
  cart.products = [line('70', '31', 1), line('71', '32', 1), line('70', 'custom_1', 1)]
  await repository.setWholeOrderJourney(cart)
  await repository.updateDbItem(line('70', 'custom_1', 5))
  await repository.removeDbItem(line('71', '32', 9))
  await repository.removeDbItem(line('71', '32', 9))
  expect(cart.products.map(({ orderSkuId, quantity }) => [orderSkuId, quantity])).toEqual([
    ['31', 1],
    ['custom_1', 5],
  ])
})

it('drops an exchanged line when the next product comes in', async () => {
  await repository.setInventoryInfo(rice)
  Object.assign(repository.sale, { isExchange: true, exchangeSkuId: '70' })
  await repository.setInventoryInfo(sellable(8, 80))
  expect(lines()).toEqual([['80', 1, 100]])
  expect(repository.sale).toMatchObject({ isExchange: false, exchangeSkuId: '0' })
})

it('tells what an edited order still costs and what was added to it', async () => {
  const cart = Object.assign(new PosOrderJourney(), {
    products: [Object.assign(new PosOrderProduct(), { discountedPrice: 200, quantity: 2.5 })],
    isOrderUpdate: true,
    initialQuantity: 5,
    previousPaidAmount: 200,
    totalVat: 25,
    totalAmountWithoutDiscount: 500,
    totalAmount: 1150,
    deliveryCharge: Object.assign(new OrderDelivery(), { deliveryAmount: 60 }),
  })
  await repository.setWholeOrderJourney(cart)
  const discount = Object.assign(new PosOrderDiscount(), { discountAmount: 10, isPercentage: 0 })
  await repository.updateOrderDiscount(discount)
  expect(repository.getOrderUpdateProductsAmount()).toBe(375)
  discount.isPercentage = 1
  expect(repository.getOrderUpdateProductsAmount()).toBe(335)
  expect(repository.getOrderUpdateProductsQuantity()).toBe(0)

  await repository.updateDueAmount(300)
  expect(cart).toMatchObject({ paidAmount: 300, dueAmount: 650 })
  cart.isOrderUpdate = false
  await repository.updateDueAmount(300)
  expect(cart.dueAmount).toBe(850)
})

function sellable(id: number, skuId: number) {
  const channel = Object.assign(new ChannelData(), { originalPrice: '100' })
  const variation = Object.assign(new Variation(), { skuId, channelData: [channel] })
  return Object.assign(new Product(), { id, name: 'চাল', variations: [variation] })
}
