import { beforeAll, describe, expect, test, vi } from 'vitest'
import '../../../../tests/played_phone'
import { AppConfig } from '../../../common/api/configurations/app_config'
import { FlavorConfiguration } from '../../../common/api/configurations/flavor_configuration'
import { PosClient } from '../../../common/api/pos_client'
import { CatalogueListRepository } from './catalogue_list_repository'

const lists = new CatalogueListRepository()
const answer = vi.spyOn(PosClient, 'get')

async function products(...list: unknown[]) {
  answer.mockResolvedValue({ data: { products: list } })
  return (await lists.getProducts()).products
}

async function categories(reply: object) {
  answer.mockResolvedValue(reply)
  return lists.getCategories()
}

beforeAll(() => {
  FlavorConfiguration.config = AppConfig.fromData('dev')
  vi.spyOn(console, 'error').mockReturnValue()
})

describe('reading the catalogue', () => {
  test('reads amounts of any type as texts, and a missing list as undefined', async () => {
    const [full, bare] = (await products(
      {
        id: 7,
        name: 'চাল',
        vat_percentage: 7.5,
        stock: '12',
        unit: { id: 1, name_bn: 'কেজি' },
        variations: [
          {
            sku_id: 70,
            combination: [],
            channel_data: [{ original_price: 120, is_discount_percentage: true }],
          },
        ],
      },
      { id: 8, vat_percentage: null },
    ))!
    expect(full).toMatchObject({ vatPercentage: '7.5', stock: '12', unit: { nameBn: 'কেজি' } })
    expect(full!.variations).toMatchObject([
      {
        skuId: 70,
        combination: [],
        channelData: [{ originalPrice: '120', isDiscountPercentage: 'true', discountedPrice: 'null' }],
      },
    ])
    expect(bare).toMatchObject({
      vatPercentage: 'null',
      stock: undefined,
      variations: undefined,
    })
  })

  test('ignores wrong values in fields that no list needs', async () => {
    const odd = { combination: [{ option_id: 'x' }], channel_data: [{ channel_id: '1', purchase_price: {} }] }
    expect(await products({ variations: [odd] })).toHaveLength(1)
    expect((await categories({ categories: [{ is_default: true }] })).categories).toHaveLength(1)
  })

  test.each([
    ['an id sent as a text', () => products({ id: '7' })],
    ['a name sent as a number', () => products({ name: 7 })],
    ['a price sent as an object', () => products({ variations: [{ channel_data: [{ discount: {} }] }] })],
    ['a flag sent as a boolean', () => categories({ categories: [{ is_published_for_zavik: true }] })],
    ['a deleted id without its object', () => categories({ deleted_categories: [4] })],
  ])('rejects the whole reply because of %s', async (_, read) => {
    await expect(async () => read()).rejects.toThrow()
  })
})
