import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import '../../../tests/played_phone.ts'
import { ApiFailure } from '../../../src/common/api/api_failure.ts'
import { AppConfig } from '../../../src/common/api/configurations/app_config.ts'
import { FlavorConfiguration } from '../../../src/common/api/configurations/flavor_configuration.ts'
import { formOf } from '../../../src/common/api/form_and_query.ts'
import { toJsonText } from '../../../src/common/api/json_text.ts'
import { KeptToken } from '../../../src/common/api/kept_token.ts'
import { KeptTokenClient } from '../../../src/common/api/kept_token_client.ts'
import { PosClient } from '../../../src/common/api/pos_client.ts'
import type { Body } from '../../../src/common/api/send.ts'
import { CatalogueListRepository } from '../../../src/features/catalogue/data/catalogue_list_repository.ts'
import { CollectionRepository } from '../../../src/features/catalogue/data/collection_repository.ts'
import { InventoryApiRepository } from '../../../src/features/catalogue/data/inventory_api_repository.ts'
import { ProductRepository } from '../../../src/features/catalogue/data/product_repository.ts'
import { makeToken } from '../../token.ts'
import { Backend } from '../backend.ts'

/** The module's own repositories ask, so that their strict readers judge every reply. */
const lists = new CatalogueListRepository()
const repository = new InventoryApiRepository()
const oneProduct = new ProductRepository()
const collections = new CollectionRepository()
let backend: Backend

beforeAll(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  vi.useFakeTimers({ toFake: ['Date'] })
  vi.spyOn(PosClient, 'get').mockImplementation(url => ask('GET', url))
  vi.spyOn(PosClient, 'post').mockImplementation((url, _, body) => ask('POST', url, body))
  vi.spyOn(PosClient, 'put').mockImplementation((url, body) => ask('PUT', url, body))
  vi.spyOn(PosClient, 'delete').mockImplementation(url => ask('DELETE', url))
  vi.spyOn(KeptTokenClient, 'get').mockImplementation(url => ask('GET', url))
  vi.spyOn(KeptTokenClient, 'post').mockImplementation((url, body) => ask('POST', url, body))
  vi.spyOn(KeptToken, 'makeSure').mockResolvedValue(true)
})
beforeEach(() => {
  vi.setSystemTime(new Date(2024, 4, 1, 9, 30, 0))
  backend = new Backend()
})
afterAll(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

async function ask(method: string, url: string, body?: Body): Promise<unknown> {
  const request = new Request(`http://sandbox${url}`, {
    method,
    headers: { authorization: `Bearer ${makeToken(60)}` },
    body: body instanceof FormData || !body ? body : toJsonText(body),
  })
  const response = await backend.answer(request, url)
  const reply = (await response.json()) as { message: string }
  if (!response.ok) throw new ApiFailure(reply.message)
  return reply
}

const noon = '2024-05-01 12:00:00'
const shirt = (details: object = {}, categoryId = 0) => ({
  name: 'শার্ট',
  category_id: categoryId,
  vat_percentage: 5,
  product_details: JSON.stringify([
    {
      combination: [{ option_name: 'রং', option_value_name: 'লাল' }],
      channel_data: [{ channel_id: '1', sku_channel_id: null, price: 500, discount: 10, is_percentage: 1 }],
      batches: [{ id: null, stock: 4, cost: 300, accounting_info: {} }],
      ...details,
    },
  ]),
})

test('what the owner changes is in the next delta, and only there', async () => {
  const [category] = (await lists.getAllCategoryListNew()).categories!
  vi.setSystemTime(new Date(2024, 4, 1, 12, 0, 0, 800))
  const { product } = await repository.addProductNew(formOf(shirt({}, category!.id)))

  const [added, ...others] = (await lists.getStockListNew(noon)).data!.products!
  expect(others).toEqual([])
  expect(added).toMatchObject({
    id: product!.id,
    stock: '4',
    variations: [{ channelData: [{ discountedPrice: '450' }] }],
  })
  expect((await lists.getStockListNew('2024-05-01T12:00:01')).data!.products).toEqual([])
  expect((await lists.getAllCategoryListNew(noon)).categories).toMatchObject([
    { id: category!.id, products: category!.products! + 1 },
  ])

  const id = String(product!.id)
  const skuId = String(added!.variations![0]!.skuId)
  await oneProduct.updateProductStock(id, skuId, { amount: 2.5, buyingPrice: 310, transactionType: 'paid' })
  await oneProduct.publishProduct(id)
  expect((await oneProduct.getProductDetails(id)).product).toMatchObject({
    stock: '6.5',
    isPublished: true,
    variations: [{ purchasePrice: '310', lastBatchStock: 2.5, batches: [{ serialNo: 1 }, { serialNo: 2 }] }],
  })
  expect(await oneProduct.getProductLogApiRequest(id)).toHaveLength(3)

  await oneProduct.deleteProduct(id)
  const { products, deletedProducts } = (await lists.getStockListNew(noon)).data!
  expect([products, deletedProducts]).toEqual([[], [{ id: product!.id }]])
})

test('an edit keeps what it names by id and drops the rest', async () => {
  const listed = (await lists.getStockListNew()).data!.products!.find(
    ({ variations }) => variations!.length > 2,
  )!
  const [first] = listed.variations!
  const channel = { channel_id: '1', sku_channel_id: first!.channelData![0]!.skuChannelId, price: 99 }
  await repository.updateProductNew(formOf(shirt({ channel_data: [channel] }, listed.categoryId)), listed.id!)
  const { product } = await oneProduct.getProductDetails(String(listed.id))
  expect(product).toMatchObject({ name: 'শার্ট', isPublished: false, variations: [{ skuId: first!.skuId }] })
  expect(product!.variations).toHaveLength(1)
})

test.each<[string, () => Promise<unknown>]>([
  ['a name of blanks', () => repository.addProductNew(formOf({ ...shirt(), name: ' ' }))],
  ['an unknown category', () => repository.addProductNew(formOf(shirt()))],
  [
    'a discount above the price',
    () =>
      repository.addProductNew(formOf(shirt({ channel_data: [{ channel_id: '1', price: 5, discount: 6 }] }))),
  ],
  ['details that are no JSON', () => repository.addProductNew(formOf({ ...shirt(), product_details: '[{' }))],
  ['a time that is none', () => lists.getStockListNew('yesterday')],
  ['a product that is gone', () => oneProduct.getProductDetails('1')],
  ['a nameless collection', () => collections.collectionCreateRequest({ name: '', productIds: [] })],
  [
    'a collection of unknown products',
    () => collections.collectionCreateRequest({ name: 'ঈদ', productIds: [1] }),
  ],
])('%s is refused', async (_, write) => {
  await expect(write()).rejects.toThrow(/required|invalid|greater|JSON|format|not found/)
})

test('categories are added with their sub-categories and renamed', async () => {
  await repository.addCategoryApiRequest(formOf({ category_name: 'জুতা', sub_category: [{ name: 'স্যান্ডেল' }] }))
  const added = (await lists.getAllCategoryListNew('2024-05-01 09:30:00')).categories!
  expect(added).toMatchObject([{ name: 'জুতা', products: 0, subCategories: [{ name: 'স্যান্ডেল' }] }])
  const [{ id, subCategories }] = added as [(typeof added)[0]]
  const parent = formOf({ name: 'বুট', parent_id: id })
  expect((await repository.addSubCategoryApiRequest(parent)).data).toMatchObject({ parentId: id, name: 'বুট' })
  const renamed = await repository.updateCategoryApiRequest(
    String(subCategories![0]!.id),
    formOf({ name: 'চপ্পল' }),
  )
  expect(renamed.data).toMatchObject({ parentId: id, name: 'চপ্পল' })
})

test('a collection keeps its picture through a change, and loses a product that is deleted', async () => {
  const { products: first } = await collections.getCollectionDetails(await newestCollection())
  const [stays, goes] = first!.map(({ id }) => id!) as [number, number]
  const thumb = { path: '/x/eid.png', name: 'eid.png', bytes: new Blob(['png']) }
  await collections.collectionCreateRequest({ name: 'ঈদ', thumb, productIds: [stays, goes] })
  const id = await newestCollection()
  await collections.collectionUpdateRequest({ name: 'পূজা', productIds: [goes, stays] }, id)
  await oneProduct.deleteProduct(String(goes))
  expect((await collections.getCollectionList())[0]).toMatchObject({ name: 'পূজা', products: 1 })
  const changed = await collections.getCollectionDetails(id)
  expect(changed.thumb).toContain('eid.png')
  expect(changed.products!.map(product => product.id)).toEqual([stays])
})

async function newestCollection() {
  return String((await collections.getCollectionList())[0]!.id)
}

test('the product form finds something to pick from in every list', async () => {
  const offered = await Promise.all([
    lists.getUnitListData(),
    repository.getAccountsData(),
    repository.getWeightUnits().then(({ data }) => data!.weightUnits),
    repository.getSuggestions().then(({ options }) => options),
    repository.getAllCategoryListForTheme().then(({ categories }) => categories),
  ])
  expect(offered.filter(list => !list?.length)).toEqual([])
})
