import { signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import { eventBus } from '../../../../common/events/event_bus'
import { CategoryChangeEvent, ProductChangeEvent } from '../../../../common/events/reload_events'
import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import { LaunchUtils } from '../../../../common/host/launch_utils'
import type { MenuEntry } from '../../../../common/ui/buttons/icon_menu'
import { playTrainingVideo } from '../../../../common/ui/dialogs/training_video'
import { OneChange } from '../../../../common/ui/one_change'
import { showFailure, toasts } from '../../../../common/ui/toasts/toasts'
import { cachedCategories, cachedProducts } from '../../data/cached_catalogue'

/** The state of the inventory page: its tabs, and the pages that its buttons open. */
export class InventoryHomeState {
  readonly tab
  /** If the sync fails, the lists that have already arrived are kept, and no message is shown. */
  readonly #sync = new OneChange({ isCancellable: true, onFailure: console.error })

  constructor(openOnCategoryTab: boolean) {
    this.tab = signal(openOnCategoryTab ? 1 : 0)
    // Reloads the categories with their numbers of products, which may have changed in the products tab.
    this.tab.subscribe(tab => tab === 1 && eventBus.fire(new CategoryChangeEvent()))
  }

  readonly menu: readonly MenuEntry[] = [
    {
      title: 'স্টক সম্পর্কে বিস্তারিত',
      icon: 'assets/images/pos/pos_landing_info.svg',
      open: () => LaunchUtils.openUrl(import.meta.env.VITE_STOCK_HELP_URL).catch(showFailure),
    },
    {
      title: 'কিভাবে ব্যবহার করবেন',
      icon: 'assets/images/pos/pos_landing_play.svg',
      open: () => playTrainingVideo('feature_pos', toasts.showError),
    },
    {
      title: 'Sync করুন',
      icon: 'assets/images/pos/pos_landing_sync.svg',
      open: () => this.#sync.run(syncStockList),
    },
    {
      title: 'নতুন পণ্য যোগ করুন',
      icon: 'assets/images/pos/pos_landing_add.svg',
      open: () => this.#addProduct(),
    },
  ]

  /** Opens the form that adds a product, a category or a collection, depending on the current tab. */
  add = () => {
    if (this.tab.peek() === 1) this.#addCategory()
    else if (this.tab.peek() === 2) openScreen('CollectionCreateView')
    else {
      void CommonEventUtil.logEvent('select_new_product', 'pos_landing', 'product_list')
      this.#addProduct()
    }
  }

  #addProduct() {
    openScreen('AddProductView', { source: 'stock_landing' })
  }

  #addCategory() {
    void CommonEventUtil.logEvent('select_new_product_category', 'pos_landing', 'category_list')
    openScreen('CategoryAddView')
  }
}

/** Fetches all products and categories again. */
async function syncStockList() {
  await cachedProducts.fetch()
  eventBus.fire(new ProductChangeEvent())
  await cachedCategories.fetch()
  toasts.showSuccess('Sync Success!')
  eventBus.fire(new CategoryChangeEvent())
}
