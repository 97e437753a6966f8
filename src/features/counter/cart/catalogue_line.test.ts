import { expect, it } from 'vitest'
import { ChannelData, OptionValue, Product, Variation } from '../../catalogue/data/product'
import { lineOfProduct } from './catalogue_line'

const product = (channel: Partial<ChannelData>, fields: Partial<Product> = {}) => {
  const options = ['Red', undefined, 'XL'].map(optionValueName =>
    Object.assign(new OptionValue(), { optionValueName }),
  )
  const variation = Object.assign(new Variation(), {
    skuId: 70,
    combination: options,
    channelData: [Object.assign(new ChannelData(), { originalPrice: '100' }, channel)],
  })
  return Object.assign(new Product(), { id: 7, variations: [variation] }, fields)
}

it.each([
  [
    { discount: '10', isDiscountPercentage: '1' },
    { discountAmount: 10, discountedPrice: 90 },
  ],
  [
    { discount: '15', isDiscountPercentage: 'null' },
    { discountAmount: 15, discountedPrice: 85 },
  ],
  [
    { discount: 'null', wholesalePrice: 'null' },
    { discountedPrice: 100, wholeSalePrice: undefined },
  ],
  [
    { discount: '15', wholesalePrice: '0' },
    { discountPercentage: 0, discountedPrice: 85, wholeSalePrice: undefined },
  ],
  [{ wholesalePrice: '80' }, { discountedPrice: 100, wholeSalePrice: 80 }],
  [{ originalPrice: '0.3', discount: '0.1' }, { discountedPrice: 0.2 }],
])('converts a product with %o to a line with %o', (channel, prices) => {
  expect(lineOfProduct(product(channel))).toMatchObject(prices)
})

it('sells a product whose name and VAT are missing', () => {
  expect(lineOfProduct(product({}, { vatPercentage: 'null' }))).toMatchObject({
    skuId: '70',
    productName: 'No Name',
    vatPercentage: 0,
    variationNameList: ['Red', 'XL'],
  })
})

it.each([
  ['a price', product({ originalPrice: 'null' })],
  ['a SKU', new Product()],
])('refuses a product without %s', (_what, unpriced) => {
  expect(() => lineOfProduct(unpriced)).toThrow('no price')
})
