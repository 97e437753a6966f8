import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import { knownFailures } from '../../../common/api/known_failures'
import '../../../../tests/played_phone'
import { failureText } from '../../../common/api/api_failure'
import { AppConfig } from '../../../common/api/configurations/app_config'
import { FlavorConfiguration } from '../../../common/api/configurations/flavor_configuration'
import { PosClient } from '../../../common/api/pos_client'
import { StoredToken } from '../../../common/api/stored_token'
import { StoredTokenClient } from '../../../common/api/stored_token_client'
import { CatalogueListRepository } from './catalogue_list_repository'
import { CategoryRepository } from './category_repository'
import { FormChoicesRepository } from './form_choices_repository'
import { ProductRepository } from './product_repository'

const lists = new CatalogueListRepository()
const offers = new FormChoicesRepository()
const products = new ProductRepository()

beforeAll(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
})
beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
})
afterEach(() => vi.restoreAllMocks())

describe('getProducts, for a catalogue of several pages', () => {
  const shop = Array.from({ length: 20_000 }, (_, id) => ({ id }))
  function serve(pageAt: (offset: number) => object[]) {
    return vi.spyOn(PosClient, 'get').mockImplementation(async url => {
      const offset = Number(new URLSearchParams(url.split('?')[1]).get('offset'))
      return {
        data: { total_products: shop.length, products: pageAt(offset), deleted_products: [{ id: -offset }] },
      }
    })
  }

  test('returns each product once, and the deletions of all pages', async () => {
    // As if a product were added before each request: the last one of a page is repeated on the next.
    const get = serve(offset => shop.slice(Math.max(0, offset - 1)).slice(0, 10_000))
    const list = await lists.getProducts('2024-05-01 09:30:00')
    const ids = list.products!.map(product => product.id)
    expect([ids.length, new Set(ids).size]).toEqual([shop.length, shop.length])
    expect(list.deletedProducts).toHaveLength(get.mock.calls.length)
    expect(get.mock.calls.every(([url]) => url.endsWith('&updated_after=2024-05-01%2009%3A30%3A00'))).toBe(
      true,
    )
  })

  test('stops when the back-end sends the same page again', async () => {
    const get = serve(() => shop.slice(0, 10_000))
    expect((await lists.getProducts()).products).toHaveLength(10_000)
    expect(get).toHaveBeenCalledTimes(2)
  })
})

describe('a failed request', () => {
  test.each<[string, () => Promise<unknown>, reply: unknown, text: string]>([
    ['products without data', () => lists.getProducts(), { message: 'ok' }, knownFailures.noData],
    ['options without a list', () => offers.getSuggestedOptions(), { message: 'ok' }, knownFailures.noData],
    ['weight units without data', () => offers.getWeightUnits(), { message: 'ok' }, knownFailures.noData],
    ['no reply after a logout', () => lists.getCategories(), undefined, knownFailures.generic],
    [
      'a refused product',
      () => products.addProduct({}),
      { code: 422, message: 'The name is taken.', product: {} },
      'The name is taken.',
    ],
    [
      'a change refused without a message',
      () => products.changeProduct({}, 7),
      { code: 500 },
      knownFailures.generic,
    ],
    [
      'a reply without the added product',
      () => products.addProduct({}),
      { message: 'ok' },
      knownFailures.generic,
    ],
    ['a reply without a message', () => products.changeProduct({}, 7), { code: 200 }, knownFailures.generic],
    [
      'a refused category',
      () => new CategoryRepository().changeCategory({ name: '' }, '7'),
      { code: 403, message: 'Not yours.', data: {} },
      'Not yours.',
    ],
  ])('throws a message for the owner after %s', async (_, ask, reply, text) => {
    for (const method of ['get', 'post', 'put'] as const) {
      vi.spyOn(PosClient, method).mockResolvedValue(reply)
    }
    await expect(ask().catch(error => failureText(error))).resolves.toBe(text)
  })
})

test('accepts an added product in the reply, whatever its fields contain', async () => {
  vi.spyOn(PosClient, 'post').mockResolvedValue({
    code: 200,
    product: { id: 7, partner_id: 2, unit_id: 3, vat_percentage: 7.5, category_id: { id: 1 } },
  })
  await expect(products.addProduct({})).resolves.toBeUndefined()
})

describe('cash accounts', () => {
  const cash = { id: 11, key: 'cash', name_bn: 'ক্যাশ', parent_id: null }
  async function ask(hasToken: boolean, data: object[]) {
    vi.spyOn(StoredToken, 'ensureValid').mockResolvedValue(hasToken)
    vi.spyOn(StoredTokenClient, 'get').mockResolvedValue({ data })
    return offers.getCashAccounts().catch(failureText)
  }

  test('are returned, or the failure is thrown', async () => {
    expect(await ask(true, [cash])).toMatchObject([{ key: 'cash', nameBn: 'ক্যাশ' }])
    expect(await ask(false, [cash])).toBe(knownFailures.generic)
    expect(await ask(true, [])).toEqual([])
  })
})
