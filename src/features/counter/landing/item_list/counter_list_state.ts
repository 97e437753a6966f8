import { signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { eventBus } from '../../../../common/events/event_bus'
import { CartChangeEvent, CartResetEvent, OrderListResetEvent } from '../../../../common/events/reload_events'
import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import { toasts } from '../../../../common/ui/toasts/toasts'
import type { Product } from '../../../catalogue/data/product'
import { ProductListState } from '../../../catalogue/inventory/product_browser/product_list_state'
import {
  productHasOptions,
  productHasOriginalPrice,
} from '../../../catalogue/inventory/product_browser/product_price'
import { soldOutText } from '../refusal_messages'
import { type CartCounts, countCart, countOf, isSoldOut } from './cart_counts'
import { skusOfEditedOrder, withoutOrderedSkus } from './ordered_skus'

/** Adds one unit of a product's first SKU to the cart. */
type OnItemAdded = (product: Product, thumbnail: HTMLElement) => void

/** The state of the counter's product list. A tap on a product adds one unit to the cart. */
export class CounterListState extends ProductListState {
  /** Not part of the products, since their records are stored with the catalogue. */
  readonly cartCounts = signal<CartCounts>(countCart())
  /** The SKUs of the edited order. Read only once, so that products added from the list stay in it. */
  readonly #ordered = skusOfEditedOrder()
  readonly #stopListening

  constructor(
    page: Handle<boolean>,
    private readonly onItemAdded: OnItemAdded,
  ) {
    super(page)
    const bus = eventBus
    this.#stopListening = [
      bus.on(CartChangeEvent, () => this.recount()),
      bus.on(CartResetEvent, () => {
        this.cartCounts.value = new Map()
        this.reload()
      }),
      // The stock changes when an order is cancelled or a waiting sale is sent.
      bus.on(OrderListResetEvent, () => this.reload()),
    ]
    void CommonEventUtil.logEvent('view_list_sell', 'pos_landing', 'pos_landing')
  }

  tapProduct(product: Product, thumbnail: HTMLElement) {
    const add = (products: readonly Product[]) => {
      for (const one of products) this.onItemAdded(one, thumbnail)
      this.recount()
    }
    if (productHasOptions(product)) {
      void this.#askForVariations(product, add)
    } else if (isSoldOut(product.isPublished, product.stock, countOf(product, countCart()))) {
      toasts.showError(soldOutText)
    } else if (productHasOriginalPrice(product)) {
      add([product])
    } else if (product.variations?.length) {
      void this.#askForPrice(product, add)
    }
  }

  recount() {
    this.cartCounts.value = countCart()
  }

  protected override listed(products: readonly Product[]) {
    return this.#ordered ? withoutOrderedSkus(products, this.#ordered) : products
  }

  override dispose() {
    super.dispose()
    for (const stop of this.#stopListening) stop()
  }

  async #askForVariations(product: Product, add: (products: readonly Product[]) => void) {
    const picked = await openScreen('PosItemVariationListView', { product }).result
    if (picked) add(picked)
  }

  /** Asks for a missing price. The list keeps it until the next reload, so that the next tap doesn't ask. */
  async #askForPrice(product: Product, add: (products: readonly Product[]) => void) {
    const priced = await openScreen('PosNoPriceItemView', { product }).result
    if (!priced) return
    const products = this.browser.products.peek()
    this.browser.products.value = products.map(other => (other.id === priced.id ? priced : other))
    add([priced])
  }
}
