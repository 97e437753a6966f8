import { expect, it } from 'vitest'
import type { FilterItem } from '../../data/filter_item'
import { Product } from '../../data/product'
import { ProductBrowser } from './product_browser'

const product = (id: number, fields: Partial<Product> = {}) => Object.assign(new Product(), { id, ...fields })
const idsOf = (products: readonly Product[]) => products.map(({ id }) => id)

it('closes a visible search with the back key, then lets the page handle the key again', () => {
  const browser = new ProductBrowser()
  const left: string[] = []
  const page = { onBack: () => void left.push('page'), close: () => {} }
  let isInSight = false
  browser.openSearch()
  const stop = browser.takeBackKey(page, () => isInSight)
  page.onBack()
  expect([left, browser.isSearchOpen.value]).toEqual([['page'], true])
  isInSight = true
  page.onBack()
  expect([left, browser.isSearchOpen.value]).toEqual([['page'], false])
  stop()
  page.onBack()
  expect(left).toEqual(['page', 'page'])
})

it('applies the newer of search and filter, and the older one again when the newer one is cleared', () => {
  const browser = new ProductBrowser()
  const shown = () => idsOf(browser.shown.value)
  const clothes: FilterItem = { type: 'master_cat', id: 5, parentId: 0, selectionStatus: true }
  browser.products.value = [
    product(1, { name: 'Shirt', categoryId: 5 }),
    product(2, { name: 'Rice' }),
    product(3),
  ]
  browser.filter([clothes])
  expect(shown()).toEqual([1])
  browser.search('rice')
  expect(shown()).toEqual([2])
  browser.closeSearch()
  expect(shown()).toEqual([1])
  browser.search('rice')
  browser.clearFilter()
  expect(shown()).toEqual([2])
  browser.products.value = [product(4, { name: 'Brown rice' })]
  expect(shown()).toEqual([4])
  browser.search('oil')
  expect(shown()).toEqual([])
})

it('removes the tapped sub-category from the filter, and not the category with the same id', () => {
  const browser = new ProductBrowser()
  const entry = { id: 5, parentId: 0, selectionStatus: true }
  const [category, subCategory]: FilterItem[] = [
    { ...entry, type: 'master_cat' },
    { ...entry, type: 'sub_cat' },
  ]
  browser.filter([category!, subCategory!])
  browser.removeFromFilter(subCategory!)
  expect(browser.selection.value).toEqual([category])
})
