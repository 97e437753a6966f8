import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import '../../../tests/played_phone.ts'
import { pos } from '../../../src/common/api/addresses.ts'
import { ApiFailure } from '../../../src/common/api/api_failure.ts'
import { AppConfig } from '../../../src/common/api/configurations/app_config.ts'
import { FlavorConfiguration } from '../../../src/common/api/configurations/flavor_configuration.ts'
import { formOf } from '../../../src/common/api/form_and_query.ts'
import { toJsonText } from '../../../src/common/api/json_text.ts'
import { PosClient } from '../../../src/common/api/pos_client.ts'
import type { Body } from '../../../src/common/api/send.ts'
import { StoredToken } from '../../../src/common/api/stored_token.ts'
import { StoredTokenClient } from '../../../src/common/api/stored_token_client.ts'
import { CatalogueListRepository } from '../../../src/features/catalogue/data/catalogue_list_repository.ts'
import { CategoryRepository } from '../../../src/features/catalogue/data/category_repository.ts'
import { CollectionRepository } from '../../../src/features/catalogue/data/collection_repository.ts'
import type { EnteredPrices, EnteredProduct } from '../../../src/features/catalogue/data/entered_product.ts'
import { FormChoicesRepository } from '../../../src/features/catalogue/data/form_choices_repository.ts'
import { ProductRepository } from '../../../src/features/catalogue/data/product_repository.ts'
import { makeToken } from '../../token.ts'
import { Backend } from '../backend.ts'

/** Requests are sent by the module's own repositories, so that their strict parsers check every reply. */
const lists = new CatalogueListRepository()
const repository = new ProductRepository()
const categories = new CategoryRepository()
const collections = new CollectionRepository()
const offers = new FormChoicesRepository()
let backend: Backend

beforeAll(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  vi.useFakeTimers({ toFake: ['Date'] })
  vi.spyOn(PosClient, 'get').mockImplementation(url => ask('GET', url))
  vi.spyOn(PosClient, 'post').mockImplementation((url, _, body) => ask('POST', url, body))
  vi.spyOn(PosClient, 'put').mockImplementation((url, body) => ask('PUT', url, body))
  vi.spyOn(PosClient, 'delete').mockImplementation(url => ask('DELETE', url))
  vi.spyOn(StoredTokenClient, 'get').mockImplementation(url => ask('GET', url))
  vi.spyOn(StoredTokenClient, 'post').mockImplementation((url, body) => ask('POST', url, body))
  vi.spyOn(StoredToken, 'ensureValid').mockResolvedValue(true)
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
  const response = await backend.fetch(url, {
    method,
    headers: { authorization: `Bearer ${makeToken(60)}` },
    body: body instanceof FormData || !body ? body : toJsonText(body),
  })
  const reply = (await response.json()) as { message: string }
  if (!response.ok) throw new ApiFailure(reply.message)
  return reply
}

const noon = '2024-05-01 12:00:00'
const shirt = (price: EnteredPrices = {}, categoryId = 0): EnteredProduct => ({
  name: 'শার্ট',
  categoryId,
  vatPercentage: 5,
  combinations: [
    {
      values: [{ optionName: 'রং', optionValueName: 'লাল' }],
      channelData: [{ price: 500, discount: 10, isPercentage: 1, ...price }],
      batches: [{ amount: 4, buyingPrice: 300 }],
    },
  ],
})

test('a request for changes returns what the owner has changed since, and nothing else', async () => {
  const [category] = (await lists.getCategories()).categories!
  vi.setSystemTime(new Date(2024, 4, 1, 12, 0, 0, 800))
  await repository.addProduct(shirt({}, category!.id))

  const [added, ...others] = (await lists.getProducts(noon)).products!
  expect(others).toEqual([])
  expect(added).toMatchObject({
    name: 'শার্ট',
    stock: '4',
    variations: [{ channelData: [{ discountedPrice: '450' }] }],
  })
  expect((await lists.getProducts('2024-05-01T12:00:01')).products).toEqual([])
  expect((await lists.getCategories(noon)).categories).toMatchObject([
    { id: category!.id, products: category!.products! + 1 },
  ])

  const id = String(added!.id)
  const skuId = String(added!.variations![0]!.skuId)
  await repository.addStock(id, skuId, { amount: 2.5, buyingPrice: 310, transactionType: 'paid' })
  await repository.publishProduct(id)
  expect(await repository.getProductDetails(id)).toMatchObject({
    stock: '6.5',
    isPublished: true,
    variations: [{ purchasePrice: '310', lastBatchStock: 2.5, batches: [{ serialNo: 1 }, { serialNo: 2 }] }],
  })
  expect(await repository.getProductLog(id)).toHaveLength(3)

  await repository.deleteProduct(id)
  const { products, deletedProducts } = await lists.getProducts(noon)
  expect([products, deletedProducts]).toEqual([[], [{ id: added!.id }]])
})

test('an edit keeps the variations that it names by id and deletes the others', async () => {
  const listed = (await lists.getProducts()).products!.find(({ variations }) => variations!.length > 2)!
  const [first] = (await repository.getProductDetails(String(listed.id))).variations!
  const { skuChannelId } = first!.channelData![0]!
  await repository.changeProduct(shirt({ skuChannelId, price: 99 }, listed.categoryId), listed.id!)
  const product = await repository.getProductDetails(String(listed.id))
  expect(product).toMatchObject({ name: 'শার্ট', isPublished: false, variations: [{ skuId: first!.skuId }] })
  expect(product.variations).toHaveLength(1)
})

test.each<[string, () => Promise<unknown>]>([
  ['a blank name', () => repository.addProduct({ ...shirt(), name: ' ' })],
  ['an unknown category', () => repository.addProduct(shirt())],
  [
    'invalid JSON',
    () => ask('POST', pos`products`, formOf({ name: 'শার্ট', category_id: 0, product_details: '[{' })),
  ],
  [
    'a discount above the price',
    () => repository.addProduct(shirt({ price: 5, discount: 6, isPercentage: 0 })),
  ],
  ['an invalid time', () => lists.getProducts('yesterday')],
  ['an unknown product', () => repository.getProductDetails('1')],
  ['a collection without a name', () => collections.addCollection({ name: '', productIds: [] })],
  ['a collection of unknown products', () => collections.addCollection({ name: 'ঈদ', productIds: [1] })],
])('%s is refused', async (_, write) => {
  await expect(write()).rejects.toThrow(/required|invalid|greater|JSON|format|not found/)
})

test('categories can be added with sub-categories and renamed', async () => {
  await categories.addCategory({ name: 'জুতা' }, [{ name: 'স্যান্ডেল' }])
  const added = (await lists.getCategories('2024-05-01 09:30:00')).categories!
  expect(added).toMatchObject([{ name: 'জুতা', products: 0, subCategories: [{ name: 'স্যান্ডেল' }] }])
  const [{ id, subCategories }] = added as [(typeof added)[0]]
  const boots = await categories.addSubCategory({ name: 'বুট' }, String(id))
  expect(boots).toMatchObject({ parentId: id, name: 'বুট' })
  const renamed = await categories.changeCategory({ name: 'চপ্পল' }, String(subCategories![0]!.id))
  expect(renamed).toMatchObject({ parentId: id, name: 'চপ্পল' })
})

test('a changed collection keeps its picture, but not a deleted product', async () => {
  const { products: first } = await collections.getCollection(await newestCollection())
  const [stays, goes] = first!.map(({ id }) => id!) as [number, number]
  const thumb = { path: '/x/eid.png', name: 'eid.png', bytes: new Blob(['png']) }
  await collections.addCollection({ name: 'ঈদ', thumb, productIds: [stays, goes] })
  const id = await newestCollection()
  await collections.changeCollection({ name: 'পূজা', productIds: [goes, stays] }, id)
  await repository.deleteProduct(String(goes))
  expect((await collections.getCollections())[0]).toMatchObject({ name: 'পূজা', products: 1 })
  const changed = await collections.getCollection(id)
  expect(changed.thumb).toContain('eid.png')
  expect(changed.products!.map(product => product.id)).toEqual([stays])
})

async function newestCollection() {
  return String((await collections.getCollections())[0]!.id)
}

test('every list for the product form has entries', async () => {
  const offered = await Promise.all([
    lists.getUnits(),
    offers.getCashAccounts(),
    offers.getWeightUnits().then(({ units }) => units),
    offers.getSuggestedOptions(),
    categories.getStoreCategories(),
  ])
  expect(offered.filter(list => !list?.length)).toEqual([])
})
