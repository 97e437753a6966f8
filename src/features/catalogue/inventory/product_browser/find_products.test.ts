import { describe, expect, it } from 'vitest'
import { type FilterItem, publishedProducts, unpublishedProducts } from '../../data/filter_item'
import { Product } from '../../data/product'
import { filterProducts, searchProducts } from './find_products'

const product = (id: number, fields: Partial<Product> = {}) => Object.assign(new Product(), { id, ...fields })
const idsOf = (products: readonly Product[]) => products.map(({ id }) => id)

it('searches only the names, in upper and lower case', () => {
  const products = [
    product(1, { name: 'Abc' }),
    product(2, { name: 'xAB' }),
    product(3, { name: 'a-b' }),
    product(4),
  ]
  expect(idsOf(searchProducts('ab', products))).toEqual([1, 2])
})

it('finds names that another keyboard has encoded differently', () => {
  const products = [
    product(1, { name: 'ম\u09dfদা' }),
    product(2, { name: 'ম\u09af\u09bcদা ২ কেজি' }),
    product(3, { name: 'মদ\u09c7\u09be' }),
  ]
  for (const query of ['ম\u09dfদা', 'ম\u09af\u09bcদা']) {
    expect(idsOf(searchProducts(query, products))).toEqual([1, 2])
  }
  expect(idsOf(searchProducts('দ\u09cb', products))).toEqual([3])
})

it('finds a size in Latin or Bengali digits, also if the keyboard has made a full stop of two spaces', () => {
  const products = [product(1, { name: 'তেল ৫ লিটার' }), product(2, { name: 'LED bulb 5W' })]
  for (const query of ['5', '৫', '5। ']) expect(idsOf(searchProducts(query, products))).toEqual([1, 2])
})

describe('the filter', () => {
  const published = publishedProducts
  const unpublished = unpublishedProducts
  const products = [
    product(1, { categoryId: 5, subCategoryId: 9, isPublished: true }),
    product(2, { categoryId: 5, subCategoryId: 8 }),
    product(3, { categoryId: 7, isPublished: true }),
    product(4, { categoryId: 6, isPublished: false }),
  ]
  const item = (type: FilterItem['type'], id: number, parentId = 0): FilterItem => ({
    type,
    id,
    parentId,
    selectionStatus: true,
  })

  it.each([
    ['ignores a category with a selected sub-category', [item('master_cat', 5), item('sub_cat', 9, 5)], [1]],
    ['keeps the order of the categories', [item('master_cat', 7), item('master_cat', 5)], [3, 1, 2]],
    ['lists no product twice', [item('master_cat', -999), item('master_cat', 5)], [1, 2, 3, 4]],
    ['applies a state', [item('publications', published)], [1, 3]],
    ['joins both states', [item('publications', published), item('publications', unpublished)], [1, 3, 2, 4]],
    ['applies a state within a category', [item('master_cat', 5), item('publications', unpublished)], [2]],
    ['finds nothing in an empty category', [item('master_cat', 1), item('publications', published)], []],
  ])('%s', (_, selected, ids) => {
    expect(idsOf(filterProducts(selected, products))).toEqual(ids)
  })
})
