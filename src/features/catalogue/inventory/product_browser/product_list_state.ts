import type { Handle } from '../../../../app/page_stack'
import { eventBus } from '../../../../common/events/event_bus'
import { ProductChangeEvent } from '../../../../common/events/reload_events'
import { ignoreFailures, Loaded } from '../../../../common/ui/loaded'
import type { CachedRecords } from '../../../../local_database/local_database'
import { onForeground } from '../../../../platform/foreground'
import { cachedProducts } from '../../data/cached_catalogue'
import type { Product } from '../../data/product'
import { ProductBrowser } from './product_browser'

/**
 * The common state of all pages that list the shop's products. Reloads the list when a product was changed
 * elsewhere, and when the owner returns to the module: other phones may have sold or changed products.
 */
export class ProductListState {
  readonly browser = new ProductBrowser()
  /** All products. `browser` may contain fewer of them, or changed copies. */
  readonly catalogue
  readonly #stopListening = [
    eventBus.on(ProductChangeEvent, () => this.reload()),
    // Doesn't call `reload`, which would reset the owner's selection and filter.
    onForeground(() => void this.catalogue.load()),
  ]

  constructor(page: Pick<Handle, 'isOpen'>) {
    this.catalogue = new Loaded(page, cachedProducts.load, ignoreFailures)
    this.catalogue.value.subscribe(cached => cached && this.show(cached))
    void this.catalogue.load()
  }

  reload() {
    void this.catalogue.load()
  }

  protected show({ records }: CachedRecords<Product>) {
    this.browser.products.value = this.listed(records)
  }

  /** Returns the products that this page lists. To change a product, copy it: the records are stored. */
  protected listed(products: readonly Product[]): readonly Product[] {
    return products
  }

  dispose() {
    for (const stop of this.#stopListening) stop()
  }
}
