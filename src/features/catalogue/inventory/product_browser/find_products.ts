import { normalizeForSearch, normalizeQuery } from '../../../../common/formats/search_text'
import {
  everyCategory,
  type FilterItem,
  publishedProducts,
  unpublishedProducts,
} from '../../data/filter_item'
import type { Product } from '../../data/product'

export function searchProducts(query: string, products: readonly Product[]): Product[] {
  const names = preparedNames(products)
  const wanted = normalizeQuery(query)
  return products.filter((_, index) => names[index]!.includes(wanted))
}

const known = new WeakMap<readonly Product[], string[]>()

/**
 * Returns the product names as `searchProducts` compares them. Prepared once for each list, so that the
 * search keeps up with typing.
 */
export function preparedNames(products: readonly Product[]): string[] {
  let names = known.get(products)
  if (!names) {
    names = products.map(({ name = '' }) => normalizeForSearch(name))
    known.set(products, names)
  }
  return names
}

/**
 * Returns the products of all selected categories and sub-categories. A category doesn't count if one of its
 * sub-categories is selected. Selected publication states then narrow the result.
 */
export function filterProducts(selected: readonly FilterItem[], products: readonly Product[]): Product[] {
  const states = selected.filter(({ type }) => type === 'publications')
  const places = selected.filter(({ type }) => type !== 'publications')
  const placed =
    places.length === 0 ? products : places.flatMap(place => productsIn(place, selected, products))
  const found = states.length === 0 ? placed : states.flatMap(({ id }) => productsInState(id, placed))
  return withoutRepeats(found)
}

function productsIn(place: FilterItem, selected: readonly FilterItem[], products: readonly Product[]) {
  if (place.type === 'sub_cat') return products.filter(({ subCategoryId }) => subCategoryId === place.id)
  if (place.id === everyCategory) return products
  if (hasSelectionInSubCategories(selected, place.id)) return []
  return products.filter(({ categoryId }) => categoryId === place.id)
}

function hasSelectionInSubCategories(selected: readonly FilterItem[], categoryId: number): boolean {
  return selected.some(({ type, parentId }) => type === 'sub_cat' && parentId === categoryId)
}

function productsInState(state: number, products: readonly Product[]) {
  if (state === publishedProducts) return products.filter(({ isPublished }) => isPublished === true)
  if (state === unpublishedProducts) return products.filter(({ isPublished }) => isPublished !== true)
  return []
}

function withoutRepeats(products: readonly Product[]): Product[] {
  const seen = new Set<number | undefined>()
  return products.filter(({ id }) => !seen.has(id) && seen.add(id))
}
