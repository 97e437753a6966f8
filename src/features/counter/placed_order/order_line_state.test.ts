import 'fake-indexeddb/auto'
import '../../../../tests/played_phone'
import { beforeEach, expect, it } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { told } from '../../../../tests/told'
import { type Handle, pageStack } from '../../../app/page_stack'
import { Cart } from '../cart/cart'
import { LoadedOrder } from '../cart/loaded_order'
import { Sale } from '../cart/sale'
import { SaleLine } from '../cart/sale_line'
import { OrderLineState } from './order_line_state'

let backend: ReturnType<typeof playBackend>
let cart: Sale
let page: Handle<'Refresh'>

beforeEach(() => {
  backend = playBackend()
})

const lineOf = (given: Partial<SaleLine>) =>
  Object.assign(new SaleLine(), { skuId: '7', orderSkuId: '31', quantity: 2, maxQuantity: 100000 }, given)

/** Opens a line whose product now costs 1200 taka, with a discount of 10 %. */
async function edit(given: Partial<SaleLine>, sku = {}) {
  const price = { original_price: 1200, discount: 10, is_discount_percentage: 1 }
  const skus = [{ id: 7, product_id: 3, stock: 5, is_deleted: 0, channel_data: [price], ...sku }]
  await backend.answer({ path: 'pos/v1/skus', body: { skus } })
  const line = lineOf(given)
  cart = new Sale()
  cart.products = [line, lineOf({ orderSkuId: 'custom_0' })]
  cart.loadedOrder = new LoadedOrder(cart)
  Cart.current = cart
  return open(line)
}

async function open(line: SaleLine) {
  page = pageStack.push(() => null)
  const state = new OrderLineState(page, line)
  await state.sku.load()
  return state
}

it.each([
  ['the same price', 1200, 120, false],
  ['a price that differs by paisa', 1200.9, 120.4, false],
  ['another price', 1199, 120, true],
  ['another discount', 1200, 10, true],
])('asks before adding a unit only if the price has changed: %s', async (_, price, discount, isChanged) => {
  const state = await edit({ originalPrice: price, discountAmount: discount })
  void state.plus(state.lines.value[0]!)
  expect(pageStack.top.value === page).toBe(!isChanged)
  expect(state.lines.value[0]!.quantity.value).toBe(isChanged ? '2.0' : '3.0')
})

it.each([0, null])(
  'adds a unit at the price of the order if the product’s own is %j',
  async original_price => {
    const state = await edit({ originalPrice: 350 }, { channel_data: [{ original_price, discount: 10 }] })
    expect(state.sku.progress.value).toBe('answered')
    const [line] = state.lines.value
    void state.plus(line!)
    expect([line!.unitPrice.value, line!.quantity.value]).toEqual([350, '3.0'])
  },
)

/** Opens a line and adds one unit at the new price. */
async function editWithAddedLine() {
  const state = await edit({ originalPrice: 1000, discountAmount: 0 })
  const answer = state.plus(state.lines.value[0]!)
  ;(pageStack.top.value as Handle<unknown>).close(true)
  await answer
  return { state, ordered: state.lines.value[0], added: state.lines.value[1] }
}

it('adds units at a new price as a second line', async () => {
  const { state, ordered, added } = await editWithAddedLine()
  await state.plus(added!)
  await state.plus(ordered!)
  state.changeQuantity(ordered!, '9')
  expect(told()).toHaveLength(2)
  await state.save()
  expect(await page.result).toBe('Refresh')
  expect(cart.products).toMatchObject([
    { orderSkuId: '31', quantity: 2, discountedPrice: 1000 },
    { orderSkuId: 'custom_0' },
    { skuId: '7', orderSkuId: 'custom_1', quantity: 2, originalPrice: 1200, discountedPrice: 1080 },
  ])
})

it('accepts any quantity up to the ordered one after a price change, also in a reopened line', async () => {
  const state = await edit({ originalPrice: 1000, quantity: 5 })
  const [edited] = state.lines.value
  const quantityAfter = (typed: string) => {
    state.changeQuantity(edited!, typed)
    return edited!.quantity.value
  }
  expect([quantityAfter('5'), quantityAfter(''), quantityAfter('3'), told()]).toEqual(['5', '', '3', []])
  await state.plus(edited!)
  expect(edited!.quantity.value).toBe('4.0')
  expect([quantityAfter('46'), told()]).toEqual(['5.0', [expect.any(String)]])
  state.minus(edited!)
  expect([quantityAfter('6'), quantityAfter('2.5')]).toEqual(['5.0', '2.5'])
  await state.save()
  expect(cart.products![0]).toMatchObject({ quantity: 2.5, discountedPrice: 1000 })

  const again = await open(cart.products![0]!)
  again.changeQuantity(again.lines.value[0]!, '4')
  expect(again.lines.value[0]!.quantity.value).toBe('4')
})

it('does not save a second line with a quantity of 0', async () => {
  const { state, added } = await editWithAddedLine()
  state.minus(added!)
  await state.save()
  expect(cart.products).toMatchObject([{ orderSkuId: '31' }, { orderSkuId: 'custom_0' }])
})

it('continues from a typed quantity when plus is pressed, and changes the line only when it is saved', async () => {
  const state = await edit({ originalPrice: 1200, discountAmount: 120 })
  const [edited] = state.lines.value
  state.changeQuantity(edited!, '5')
  await state.plus(edited!)
  expect(edited!.quantity.value).toBe('6.0')
  state.changePrice(edited!, '100')
  expect(state.isSaveEnabled.value).toBe(false)
  state.changePrice(edited!, '120')
  expect(state.isSaveEnabled.value).toBe(true)
  expect(cart.products![0]).toMatchObject({ quantity: 2, originalPrice: 1200 })
})

it('closes the page of a line whose product was deleted', async () => {
  await edit({ originalPrice: 1200 }, { is_deleted: 1 })
  expect(await page.result).toBe('Refresh')
  expect(told()).toEqual(["Item is deleted you can't update"])
})
