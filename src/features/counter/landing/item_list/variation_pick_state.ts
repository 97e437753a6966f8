import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { readNumber } from '../../../../common/formats/amounts'
import { toasts } from '../../../../common/ui/toasts/toasts'
import { Product } from '../../../catalogue/data/product'
import { counterPrice } from '../../../catalogue/inventory/product_browser/product_price'
import { askIfChanged } from '../../parts/ask_if_changed'
import { noPriceText, soldOutText } from '../refusals'
import { countCart, countOf, isSoldOut } from './cart_counts'

/** Nobody sells more of one variation by tapping. */
const most = 99

/** One variation, as a product that has no other. */
interface Pick {
  product: Product
  /** In the cart and picked here. */
  count: number
}

/** Picks variations of one product, a unit with each tap. */
export class VariationPickState {
  readonly rows
  readonly picked = signal<readonly Product[]>([])

  constructor(
    product: Product,
    private readonly page: Handle<Product[]>,
  ) {
    const inCart = countCart()
    const single = product.variations?.map(sku =>
      Object.assign(new Product(), product, { variations: [sku], stock: sku.stock }),
    )
    this.rows = signal<readonly Pick[]>(
      single?.map(product => ({ product, count: countOf(product, inCart) })) ?? [],
    )
    askIfChanged(page, () => this.picked.peek().length)
  }

  pick({ product, count }: Pick) {
    if (count >= most) return
    if (isSoldOut(product.isPublished, product.stock, count)) {
      toasts.showWarning(soldOutText)
    } else if (readNumber(counterPrice(product, false)) === undefined) {
      toasts.showWarning(noPriceText)
    } else {
      this.picked.value = [...this.picked.peek(), product]
      this.rows.value = this.rows
        .peek()
        .map(row => (row.product === product ? { product, count: count + 1 } : row))
    }
  }

  save = () => {
    const picked = this.picked.peek()
    if (picked.length > 0) this.page.close([...picked])
  }
}
