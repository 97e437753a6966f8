import { expect, it, vi } from 'vitest'
import type { PreparedAnswer } from '../../../../../sandbox/backend/prepared_answers'
import { hangNextChange } from '../../../../../tests/hanging_line'
import { playBackend } from '../../../../../tests/played_backend'
import { pageStack } from '../../../../app/page_stack'
import { CatalogueListRepository } from '../../data/catalogue_list_repository'
import type { EnteredBatch } from '../../data/entered_batch'
import type { EnteredProduct } from '../../data/entered_product'
import type { ProductDetail } from '../../data/product_detail'
import { ProductRepository } from '../../data/product_repository'
import { ProductSaving } from './product_saving'

const repository = new ProductRepository()
const picture = { path: '/x/tea.png', name: 'tea.png', bytes: new Blob(['png']) }
const batch = (amount: number): EnteredBatch => ({ amount, buyingPrice: 60, transactionType: 'paid' })

async function stored(name: string): Promise<ProductDetail[]> {
  const { products = [] } = await new CatalogueListRepository().getProducts()
  const found = products.filter(product => product.name === name)
  return Promise.all(found.map(({ id }) => repository.getProductDetails(String(id))))
}

const red = { optionName: 'রং', optionValueName: 'লাল' }
const withOptions = (product: EnteredProduct): EnteredProduct => ({
  ...product,
  batches: [],
  combinations: [{ values: [red], channelData: [{ price: product.price }], batches: product.batches }],
})

const lost: PreparedAnswer = { path: 'pos/v1/products*', isLost: true }
const neverArrived: PreparedAnswer = { path: 'pos/v1/products*', status: 0 }

it.each<[string, fates: PreparedAnswer[], isNew: boolean, (product: EnteredProduct) => EnteredProduct]>([
  ['a new product whose reply got lost', [lost], true, product => product],
  ['a new product with options whose reply got lost', [lost], true, withOptions],
  ['a new product that never arrived', [neverArrived], true, product => product],
  ['a new product whose reply got lost twice', [lost, lost], true, product => product],
  ['a new product with options whose correction never arrived', [lost, neverArrived], true, withOptions],
  ['a changed product whose reply got lost', [lost], false, product => product],
  ['a changed product that never arrived', [neverArrived], false, product => product],
  ['a changed product whose reply got lost twice', [lost, lost], false, product => product],
])('saves only once, with the last corrections: %s', async (_, fates, isNew, given) => {
  const backend = playBackend()
  const [{ id, categoryId, variations } = {} as ProductDetail] = await stored('মিনিকেট চাল')
  const entered = (price: number, ...amounts: number[]) =>
    given({ name: 'চা', categoryId, price, weight: '1', images: [picture], batches: amounts.map(batch) })
  const opened = isNew ? undefined : await repository.getProductDetails(String(id))
  const channelData = isNew ? undefined : variations?.[0]?.channelData
  const saving = new ProductSaving()

  for (const [tries, fate] of fates.entries()) {
    await backend.answer({ ...fate, method: isNew && tries === 0 ? 'POST' : 'PUT' })
    const change = { ...entered(100, 5 + tries), images: tries === 0 ? [] : [picture], channelData }
    await expect(saving.save(change, opened)).rejects.toThrow()
    expect(saving.isUncertain).toBe(true)
  }
  await saving.save({ ...entered(120, 9, 2), channelData }, opened)

  // The back-end adds a new batch for every batch that is sent without an id.
  const served = (await backend.requests()).filter(({ method, status }) => method !== 'GET' && status !== 0)
  const skus = served.flatMap(({ fields }) => JSON.parse(Object.fromEntries(fields).product_details!))
  const bought = skus.flatMap(sku => sku.batches).filter(({ id }) => id === null)
  expect(bought).toHaveLength(2)
  const [product, ...twins] = await stored('চা')
  expect(twins).toEqual([])
  expect(product!.imageGallery).toHaveLength((opened?.imageGallery?.length ?? 0) + 1)
  expect(product!.variations).toMatchObject([
    { batches: [{ stock: '9' }, { stock: '2' }], channelData: [{ originalPrice: '120' }] },
  ])
})

it('does not change a product again while the last change may still arrive', async () => {
  const backend = playBackend()
  const [opened] = await stored('মিনিকেট চাল')
  const { name, categoryId } = opened!
  const change = { name, categoryId, price: 80, batches: [batch(5)] }
  const saving = new ProductSaving()
  hangNextChange(25)
  await expect(saving.save(change, opened)).rejects.toThrow()
  const { length: before } = await backend.requests()
  const second = expect(saving.save(change, opened)).rejects.toThrow()
  await vi.waitFor(async () => expect((await backend.requests())[before]?.status).toBe(200))
  pageStack.back()
  await second
})
