import '../../../tests/played_phone.ts'
import { beforeEach, expect, it, vi } from 'vitest'
import { pos } from '../../../src/common/api/addresses.ts'
import { failureText } from '../../../src/common/api/api_failure.ts'
import { AppConfig } from '../../../src/common/api/configurations/app_config.ts'
import { FlavorConfiguration } from '../../../src/common/api/configurations/flavor_configuration.ts'
import { PosClient } from '../../../src/common/api/pos_client.ts'
import { CatalogueListRepository } from '../../../src/features/catalogue/data/catalogue_list_repository.ts'
import { lineOfProduct } from '../../../src/features/counter/cart/catalogue_line.ts'
import { Sale, SaleCustomer, SaleDiscount } from '../../../src/features/counter/cart/sale.ts'
import { saleOfOrder } from '../../../src/features/counter/cart/sale_of_order.ts'
import { getSku } from '../../../src/features/counter/cart/sku.ts'
import { calculateTotals } from '../../../src/features/counter/cart/totals.ts'
import { changedOrderForm, newOrderForm } from '../../../src/features/counter/orders/order_form.ts'
import { OrderRepository } from '../../../src/features/counter/orders/order_repository.ts'
import { phone } from '../../../tests/played_phone.ts'
import { makeToken } from '../../token.ts'
import { Backend } from '../backend.ts'

const repository = new OrderRepository()

/** Requests are sent by the module's own clients, so that their parsers check every reply. */
beforeEach(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  phone.answers = { get_jwt: makeToken(60) }
  vi.stubGlobal('fetch', new Backend().fetch)
})

const stockOf = async (name: string) => Number((await product(name)).stock)

async function product(name: string) {
  const { products } = await new CatalogueListRepository().getProducts()
  return products!.find(found => found.name === name)!
}

/** Returns a cart with two bulbs at 220 taka, 5 % VAT and a discount of 10 % on the bill. */
async function cartOfBulbs() {
  const line = lineOfProduct(await product('LED bulb 12W'))
  line.quantity = 2
  const cart = new Sale()
  cart.products = [line]
  cart.isVatEnable = true
  cart.discount = Object.assign(new SaleDiscount(), { discountAmount: 10, isPercentage: 1 })
  return calculateTotals(cart)
}

const customer = (id: string) => Object.assign(new SaleCustomer(), { id })

async function placedCart(id: string) {
  return saleOfOrder(await repository.getDetails(id))
}

it('calculates an order to the paisa and updates the stock when it is placed and changed', async () => {
  const before = await stockOf('LED bulb 12W')
  const cart = await cartOfBulbs()
  cart.customer = customer('503')
  const id = await repository.place(newOrderForm(cart, { amount: 100.5, method: 'cod' }).form)
  expect(await stockOf('LED bulb 12W')).toBe(before - 2)

  const placed = await placedCart(id)
  expect(placed).toMatchObject({
    totalAmount: 415.8,
    totalVat: 22,
    paidAmount: 100.5,
    dueAmount: 315.3,
    customer: { id: '503', name: 'আব্দুল করিম' },
  })
  placed.products![0]!.quantity = 1
  await repository.change(id, changedOrderForm(placed, { amount: 1000, method: 'cod' }).form)
  expect(await stockOf('LED bulb 12W')).toBe(before - 1)
  expect(await placedCart(id)).toMatchObject({ dueAmount: 0, paymentStatus: 'paid' })

  await repository.changeCustomer(id, undefined)
  expect((await placedCart(id)).customer).toBeUndefined()
})

it.each<[string, (form: FormData) => void, string]>([
  [
    'a due without a customer',
    form => form.set('paid_amount', '10.0'),
    'An order with a due needs a customer.',
  ],
  ['an unknown customer', form => form.set('customer_id', '9'), 'The selected customer id is invalid.'],
  ['an order without lines', form => form.set('skus', '[]'), 'The order has no items.'],
  ['an invalid number', form => form.set('paid_amount', 'ten'), 'An Error Has Occurred!'],
  ['lines with invalid JSON', form => form.set('skus', '[{'), 'An Error Has Occurred!'],
])('refuses %s and leaves the stock unchanged', async (_, spoil, text) => {
  const before = await stockOf('LED bulb 12W')
  const { form } = newOrderForm(await cartOfBulbs(), { amount: 415.8, method: 'cod' })
  spoil(form)
  expect(await repository.place(form).catch(failureText)).toBe(text)
  expect(await stockOf('LED bulb 12W')).toBe(before)
})

it('returns the SKU of a deleted product and marks it as deleted', async () => {
  const bulb = await product('LED bulb 12W')
  const skuId = String(bulb.variations![0]!.skuId)
  expect(await getSku(skuId)).toMatchObject({
    is_deleted: 0,
    channel_data: [{ original_price: '220' }],
  })
  await PosClient.delete(pos`products/${bulb.id!}`)
  expect(await getSku(skuId)).toMatchObject({ is_deleted: 1 })
})
