import { Product } from '../../../catalogue/data/product'
import { Cart } from '../../cart/cart'

type Skus = ReadonlySet<string | undefined>

/** What a placed order already holds while it is edited; nothing for a new sale. */
export function skusOfEditedOrder(): Skus | undefined {
  const { isOrderUpdate, products } = Cart.current
  return isOrderUpdate ? new Set(products?.map(({ skuId }) => skuId)) : undefined
}

/** What the order holds is changed in the cart, never added once more. */
export function filterItemForOrderUpdate(products: readonly Product[], ordered: Skus): readonly Product[] {
  return products.flatMap(product => {
    const variations = product.variations?.filter(({ skuId }) => !ordered.has(String(skuId))) ?? []
    if (variations.length === 0) return []
    if (variations.length === product.variations?.length) return product
    return Object.assign(new Product(), product, { variations })
  })
}
