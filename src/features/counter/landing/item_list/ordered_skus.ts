import { Product } from '../../../catalogue/data/product'
import { Cart } from '../../cart/cart'

type Skus = ReadonlySet<string | undefined>

/** Returns the SKU ids of the placed order that is being edited. Undefined for a new sale. */
export function skusOfEditedOrder(): Skus | undefined {
  const { isOrderUpdate, products } = Cart.current
  return isOrderUpdate ? new Set(products?.map(({ skuId }) => skuId)) : undefined
}

/** Removes the SKUs that the order already contains. Their quantity is changed on the order's page. */
export function withoutOrderedSkus(products: readonly Product[], ordered: Skus): readonly Product[] {
  return products.flatMap(product => {
    const variations = product.variations?.filter(({ skuId }) => !ordered.has(String(skuId))) ?? []
    if (variations.length === 0) return []
    if (variations.length === product.variations?.length) return product
    return Object.assign(new Product(), product, { variations })
  })
}
