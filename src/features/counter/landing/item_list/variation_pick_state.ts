import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { readNumber } from '../../../../common/formats/amounts'
import { toasts } from '../../../../common/ui/toasts/toasts'
import { Product } from '../../../catalogue/data/product'
import { counterPrice } from '../../../catalogue/inventory/product_browser/product_price'
import { askIfChanged } from '../../parts/ask_if_changed'
import { noPriceText, soldOutText } from '../refusal_messages'
import { countCart, countOf, isSoldOut } from './cart_counts'

/** The maximum number of units of one variation. Further taps are ignored. */
const maxUnits = 99

/** A row for one variation. `product` is a copy that contains only this variation. */
interface Pick {
  product: Product
  /** The units in the cart plus those picked on this page. */
  count: number
}

/** The state of the page that picks variations of a product. Each tap picks one unit. */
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
    if (count >= maxUnits) return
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
