import type { Handle } from '../../../../app/page_stack'
import { eventBus } from '../../../../common/events/event_bus'
import { ProductChangeEvent } from '../../../../common/events/reload_events'
import { Loaded, silently } from '../../../../common/ui/loaded'
import type { Kept } from '../../../../local_database/local_database'
import { onForeground } from '../../../../platform/foreground'
import { keptProducts } from '../../data/kept_catalogue'
import type { Product } from '../../data/product'
import { ProductBrowser } from './product_browser'

/**
 * What all screens that list the shop's products share. Each change of a product elsewhere brings them anew, and so does
 * the owner's return: another phone of the shop may have sold or repriced them, overnight even all.
 */
export class ProductListState {
  readonly browser = new ProductBrowser()
  /** All products. The browser may hold less, or other records. */
  readonly catalogue
  readonly #stopListening = [
    eventBus.on(ProductChangeEvent, () => this.reload()),
    // What the owner has chosen or filtered here stays: nobody has touched it.
    onForeground(() => void this.catalogue.load()),
  ]

  constructor(page: Pick<Handle, 'isOpen'>) {
    this.catalogue = new Loaded(page, keptProducts.load, silently)
    this.catalogue.value.subscribe(kept => kept && this.show(kept))
    void this.catalogue.load()
  }

  reload() {
    void this.catalogue.load()
  }

  protected show({ records }: Kept<Product>) {
    this.browser.products.value = this.listed(records)
  }

  /** What this screen lists of all products. What it changes in them must be copies: the records are stored. */
  protected listed(products: readonly Product[]): readonly Product[] {
    return products
  }

  dispose() {
    for (const stop of this.#stopListening) stop()
  }
}
