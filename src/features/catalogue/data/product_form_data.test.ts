import { expect, it } from 'vitest'
import type { EnteredProduct } from './entered_product'
import { productFormData } from './product_form_data'

const picture = (name: string) => ({ path: `/storage/x/${name}`, name, bytes: new Blob([name]) })

/** Returns the entries of the form, with file names in place of files. */
const sent = (form: FormData) =>
  [...form].map(([name, value]) => [name, typeof value === 'string' ? value : value.name])

const tea: EnteredProduct = {
  name: 'চা',
  categoryId: 7,
  price: 120,
  weight: '1',
  weightUnit: 'kg',
  batches: [],
}

it('sends a new product without the fields that were left empty', () => {
  expect(sent(productFormData(tea))).toEqual([
    ['name', 'চা'],
    ['category_id', '7'],
    ['vat_percentage', '0'],
    [
      'product_details',
      '[{"combination":null,"channel_data":[{"channel_id":"1","sku_channel_id":null,"price":120.0,"wholesale_price":null}],"batches":[],"weight":"1","weight_unit":"kg"}]',
    ],
  ])
})

it('sends a changed product with the ids of its prices, and its pictures last', () => {
  const form = productFormData({
    ...tea,
    description: '',
    vatPercentage: 5,
    unitId: 2,
    wholesalePrice: 99.5,
    discount: { amount: 10, isPercentage: 1, details: '', endDate: '2028-03-01' },
    publishOnline: true,
    channelData: [{ skuChannelId: 31 }, { skuChannelId: 32 }] as EnteredProduct['channelData'],
    batches: [{ id: 4, serial: 1, amount: 5, buyingPrice: 80, transactionType: 'paid' }],
    deletedImages: [12, 15],
    thumbnail: picture('front.png'),
    images: [picture('a.png'), picture('b.png')],
  })
  const prices =
    '"price":120.0,"wholesale_price":99.5,"discount":10.0,"is_percentage":1,"discount_details":"","discount_end_date":"2028-03-01"'
  expect(sent(form)).toEqual([
    ['name', 'চা'],
    ['category_id', '7'],
    ['description', ''],
    ['vat_percentage', '5.0'],
    [
      'product_details',
      `[{"combination":null,"channel_data":[{"channel_id":"1","sku_channel_id":31,${prices}},{"sku_channel_id":32,"channel_id":"2",${prices}}],"batches":[{"id":4,"serial_no":1,"stock":5.0,"cost":80.0,"accounting_info":{"from_account":null,"supplier_id":null,"supplier_name":null,"transaction_type":"paid","amount_cleared":null}}],"weight":"1","weight_unit":"kg"}]`,
    ],
    ['unit_id', '2'],
    ['deleted_images', '[12,15]'],
    ['app_thumb', 'front.png'],
    ['images[0]', 'a.png'],
    ['images[1]', 'b.png'],
  ])
})

it('sends each combination with the counter’s price for both channels', () => {
  const form = productFormData({
    ...tea,
    publishOnline: true,
    combinations: [
      {
        values: [
          { optionName: 'রং', optionValueName: 'লাল', details: { code: '#F00', type: 'color' } },
          { optionId: 2, optionName: 'সাইজ', optionValueId: 21, optionValueName: 'M' },
        ],
        weight: 1,
        weightUnit: 'kg',
        channelData: [{ skuChannelId: 31, price: 500 }],
        lastBatch: { amount: 4, buyingPrice: 300 },
      },
      {
        channelData: [{ price: 450, discount: 0 }, { skuChannelId: 42 }],
        lastBatch: { amount: undefined, buyingPrice: undefined },
      },
    ],
  })
  const skus = JSON.parse(String(form.get('product_details')))
  expect(skus).toEqual([
    {
      combination: [
        {
          option_id: null,
          option_name: 'রং',
          option_value_id: null,
          option_value_name: 'লাল',
          option_value_details: { code: '#F00', type: 'color' },
        },
        {
          option_id: 2,
          option_name: 'সাইজ',
          option_value_id: 21,
          option_value_name: 'M',
          option_value_details: null,
        },
      ],
      cost: 300,
      batches: [],
      channel_data: [
        { channel_id: '1', sku_channel_id: 31, price: 500, wholesale_price: null },
        { channel_id: '2', sku_channel_id: null, price: 500, wholesale_price: null },
      ],
      weight: 1,
      weight_unit: 'kg',
    },
    expect.objectContaining({
      cost: null,
      channel_data: [
        expect.objectContaining({ sku_channel_id: null, discount: 0 }),
        expect.objectContaining({ sku_channel_id: 42, price: 450, discount: 0 }),
      ],
    }),
  ])
})
