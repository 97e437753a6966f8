import { Constants } from '../../../../common/utils/values/constants'
import type { FilterItem } from '../../data_layer/catalogue/filter_item'
import type { Products } from '../../data_layer/catalogue/products'

/** The names of a list are prepared once, so that the search keeps up with typing. */
const preparedNames = new WeakMap<readonly Products[], PreparedNames>()

export function searchProducts(query: string, products: readonly Products[]): Products[] {
  let names = preparedNames.get(products)
  if (!names) {
    names = new PreparedNames(products)
    preparedNames.set(products, names)
  }
  return names.find(query.toLowerCase())
}

/** All names in one text. Running through it once is many times quicker than asking each name. */
class PreparedNames {
  readonly #text: string
  /** Where each name ends. */
  readonly #ends: Uint32Array

  constructor(private readonly products: readonly Products[]) {
    const names = products.map(({ name }) => name?.toLowerCase() ?? '')
    this.#text = names.join('\0')
    this.#ends = new Uint32Array(names.length)
    let end = -1
    for (const [index, name] of names.entries()) {
      end += 1 + name.length
      this.#ends[index] = end
    }
  }

  find(wanted: string): Products[] {
    const found: Products[] = []
    for (let index = 0; index < this.products.length; index += 1) {
      const at = this.#text.indexOf(wanted, index && this.#ends[index - 1]! + 1)
      if (at < 0) break
      while (this.#ends[index]! < at) index += 1
      found.push(this.products[index]!)
    }
    return found
  }
}

/**
 * Categories and sub-categories widen the result, and a chosen sub-category takes the place of its category.
 * Publication states narrow what these have found.
 */
export function filterProducts(selected: readonly FilterItem[], products: readonly Products[]): Products[] {
  const states = selected.filter(({ type }) => type === 'publications')
  const places = selected.filter(({ type }) => type !== 'publications')
  const placed =
    places.length === 0 ? products : places.flatMap(place => productsIn(place, selected, products))
  const found = states.length === 0 ? placed : states.flatMap(({ id }) => productsInState(id, placed))
  return withoutRepeats(found)
}

function productsIn(place: FilterItem, selected: readonly FilterItem[], products: readonly Products[]) {
  if (place.type === 'sub_cat') return products.filter(({ subCategoryId }) => subCategoryId === place.id)
  if (place.id === Constants.allMasterCategoryId) return products
  if (hasSelectionInSubCategories(selected, place.id)) return []
  return products.filter(({ categoryId }) => categoryId === place.id)
}

export function hasSelectionInSubCategories(selected: readonly FilterItem[], categoryId: number): boolean {
  return selected.some(({ type, parentId }) => type === 'sub_cat' && parentId === categoryId)
}

function productsInState(state: number, products: readonly Products[]) {
  if (state === Constants.allItemsPublishedId)
    return products.filter(({ isPublished }) => isPublished === true)
  if (state === Constants.allItemsUnpublishedId)
    return products.filter(({ isPublished }) => isPublished !== true)
  return []
}

function withoutRepeats(products: readonly Products[]): Products[] {
  const seen = new Set<number | undefined>()
  return products.filter(({ id }) => !seen.has(id) && seen.add(id))
}
