import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import '../../../../tests/played_phone'
import { failureText } from '../../../common/api/api_failure'
import { AppConfig } from '../../../common/api/configurations/app_config'
import { FlavorConfiguration } from '../../../common/api/configurations/flavor_configuration'
import { KeptToken } from '../../../common/api/kept_token'
import { KeptTokenClient } from '../../../common/api/kept_token_client'
import { PosClient } from '../../../common/api/pos_client'
import { Constants } from '../../../common/formats/constants'
import { CatalogueListRepository } from './catalogue_list_repository'
import { InventoryApiRepository } from './inventory_api_repository'

const lists = new CatalogueListRepository()
const repository = new InventoryApiRepository()

beforeAll(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
})
beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
})
afterEach(() => vi.restoreAllMocks())

describe('a catalogue that fills more than one page', () => {
  const shop = Array.from({ length: 20_000 }, (_, id) => ({ id }))
  function serve(pageAt: (offset: number) => object[]) {
    return vi.spyOn(PosClient, 'get').mockImplementation(async url => {
      const offset = Number(new URLSearchParams(url.split('?')[1]).get('offset'))
      return {
        data: { total_products: shop.length, products: pageAt(offset), deleted_products: [{ id: -offset }] },
      }
    })
  }

  test('comes whole, each product once, with the deletions of all pages', async () => {
    // A product that was added in between moves the last one of a page to the next.
    const get = serve(offset => shop.slice(Math.max(0, offset - 1)).slice(0, 10_000))
    const { data } = await lists.getStockListNew('2024-05-01 09:30:00')
    const ids = data!.products!.map(product => product.id)
    expect([ids.length, new Set(ids).size]).toEqual([shop.length, shop.length])
    expect(data!.deletedProducts).toHaveLength(get.mock.calls.length)
    expect(get.mock.calls.every(([url]) => url.endsWith('&updated_after=2024-05-01%2009%3A30%3A00'))).toBe(
      true,
    )
  })

  test('ends when the back-end repeats itself', async () => {
    const get = serve(() => shop.slice(0, 10_000))
    expect((await lists.getStockListNew()).data!.products).toHaveLength(10_000)
    expect(get).toHaveBeenCalledTimes(2)
  })
})

describe('a reply that is no success', () => {
  const form = new FormData()
  test.each<[string, () => Promise<unknown>, reply: unknown, text: string]>([
    ['products without data', () => lists.getStockListNew(), { message: 'ok' }, Constants.dataError],
    ['options without a list', () => repository.getSuggestions(), { message: 'ok' }, Constants.dataError],
    ['weight units without data', () => repository.getWeightUnits(), { message: 'ok' }, Constants.dataError],
    ['nothing after a logout', () => lists.getAllCategoryListNew(), undefined, Constants.genericError],
    [
      'a product refused in the body',
      () => repository.addProductNew(form),
      { code: 422, message: 'The name is taken.', product: {} },
      'The name is taken.',
    ],
    [
      'a change refused without words',
      () => repository.updateProductNew(form, 7),
      { code: 500 },
      Constants.genericError,
    ],
    [
      'a product that is not there',
      () => repository.addProductNew(form),
      { message: 'ok' },
      Constants.genericError,
    ],
    [
      'a change without a message',
      () => repository.updateProductNew(form, 7),
      { code: 200 },
      Constants.genericError,
    ],
    [
      'a category refused in the body',
      () => repository.updateCategoryApiRequest('7', form),
      { code: 403, message: 'Not yours.', data: {} },
      'Not yours.',
    ],
  ])('%s', async (_, ask, reply, text) => {
    for (const method of ['get', 'post', 'put'] as const) {
      vi.spyOn(PosClient, method).mockResolvedValue(reply)
    }
    await expect(ask().catch(error => failureText(error))).resolves.toBe(text)
  })
})

test('a product that was added stays added, however its reply is written', async () => {
  vi.spyOn(PosClient, 'post').mockResolvedValue({
    code: 200,
    product: { id: 7, partner_id: 2, unit_id: 3, vat_percentage: 7.5, category_id: { id: 1 } },
  })
  expect((await repository.addProductNew(new FormData())).product).toMatchObject({
    id: 7,
    vatPercentage: '7.5',
  })
})

describe('cash accounts', () => {
  const cash = { id: 11, key: 'cash', name_bn: 'ক্যাশ', parent_id: null }
  async function ask(hasToken: boolean, data: object[]) {
    vi.spyOn(KeptToken, 'makeSure').mockResolvedValue(hasToken)
    vi.spyOn(KeptTokenClient, 'get').mockResolvedValue({ data })
    return repository.getAccountsData().catch(failureText)
  }

  test('reach the caller, or the failure does', async () => {
    expect(await ask(true, [cash])).toMatchObject([{ key: 'cash', nameBn: 'ক্যাশ' }])
    expect(await ask(false, [cash])).toBe(Constants.genericError)
    expect(await ask(true, [])).toBe(Constants.genericError)
    expect(await ask(true, [cash, { ...cash, parent_id: 5 }])).toBe(Constants.genericError)
  })
})
