import { expect, test } from 'vitest'
import { JsonFields } from '../../../common/api/json_fields'
import { readProductDetail } from './product_detail'

const read = (product: object) => readProductDetail(new JsonFields(product))

test('reads numbers sent as texts, and a missing list as undefined', () => {
  const product = read({
    vat_percentage: '5.5',
    variations: [
      { stock: 12, last_batch_stock: '3', combination: [], batches: [{ cost: '8.50', accounting_info: {} }] },
      { stock: 'null', last_batch_stock: 'null' },
    ],
  })
  expect(product).toMatchObject({ vatPercentage: 5.5, stock: undefined, imageGallery: undefined })
  expect(product.variations).toMatchObject([
    {
      stock: '12',
      lastBatchStock: 3,
      combination: [],
      batches: [{ cost: '8.50', accountingInfo: { amountCleared: 0 } }],
    },
    { stock: undefined, lastBatchStock: undefined, batches: undefined },
  ])
})

test.each<[string, object]>([
  ['a missing VAT', {}],
  ['a VAT that is not a number', { vat_percentage: '5%' }],
  ['a batch without its payment', { vat_percentage: 5, variations: [{ batches: [{ id: 1 }] }] }],
  ['a last batch that is not a number', { vat_percentage: 5, variations: [{ last_batch_stock: 'abc' }] }],
  [
    'a flag sent as a text',
    { vat_percentage: 5, variations: [{ channel_data: [{ is_discount_percentage: '1' }] }] },
  ],
  [
    'a supplier id sent as a number',
    { vat_percentage: 5, variations: [{ batches: [{ accounting_info: { supplier_id: 3 } }] }] },
  ],
])('rejects the whole reply because of %s', (_, product) => {
  expect(() => read(product)).toThrow()
})
