import type { ProductData } from '../../data_layer/catalogue/product_list_response'
import type { Products } from '../../data_layer/catalogue/products'

/**
 * The list with the changes of a reply: known products in their place, new ones in front, the last one first.
 * Products that did not change stay the very same records, so that only changes are stored and drawn again.
 */
export function mergeProducts(known: readonly Products[], reply: ProductData): readonly Products[] {
  const arrived = reply.products ?? []
  if (known.length === 0) return arrived
  const changed = new Map(arrived.map(product => [product.id, product]))
  const deleted = new Set(reply.deletedProducts?.map(({ id }) => id))
  const knownIds = new Set(known.map(({ id }) => id))
  const added = [...changed.values()].filter(({ id }) => !knownIds.has(id)).reverse()
  return [...added, ...known.map(product => changed.get(product.id) ?? product)].filter(
    ({ id }) => !deleted.has(id),
  )
}
