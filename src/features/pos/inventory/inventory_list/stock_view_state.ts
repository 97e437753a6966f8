import { signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import { failureText } from '../../../../common/api/api_failure'
import { EventBusUtils } from '../../../../common/events/event_bus_utils'
import {
  CategoryChangeEvent,
  CollectionChangeEvent,
  ProductChangeEvent,
} from '../../../../common/events/reload_events'
import { LaunchUtils } from '../../../../common/host/launch_utils'
import type { IconMenu } from '../../../../common/ui/buttons/icon_menu'
import { playTrainingVideo } from '../../../../common/ui/dialogs/training_video'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import { StockViewPresenter } from './stock_view_presenter'

interface MenuEntry extends IconMenu {
  open: () => void
}

/** The inventory home: its tabs, and what its buttons open. */
export class StockViewState {
  readonly tab
  readonly #presenter = new StockViewPresenter()

  constructor(openOnCategoryTab: boolean) {
    this.tab = signal(openOnCategoryTab ? 1 : 0)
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
      open: () => playTrainingVideo('feature_pos', ToastUtils.instance.showError),
    },
    {
      title: 'Sync করুন',
      icon: 'assets/images/pos/pos_landing_sync.svg',
      open: () => this.#presenter.syncStockList(),
    },
    {
      title: 'নতুন পণ্য যোগ করুন',
      icon: 'assets/images/pos/pos_landing_add.svg',
      open: () => this.#addProduct(),
    },
  ]

  /** Adds what the tab on show lists. */
  add = () => {
    if (this.tab.peek() === 1) this.#addCategory()
    else if (this.tab.peek() === 2) this.#addCollection()
    else {
      this.#presenter.selectNewProductEvent()
      this.#addProduct()
    }
  }

  async #addProduct() {
    await openScreen('AddProductView', { source: 'stock_landing' }).result
    EventBusUtils.getInstance().fire(new ProductChangeEvent())
  }

  async #addCategory() {
    this.#presenter.selectNewCategoryEvent()
    await openScreen('CategoryAddView', {}, { name: '/category_add' }).result
    EventBusUtils.getInstance().fire(new CategoryChangeEvent())
  }

  async #addCollection() {
    await openScreen('CollectionCreateView', {}, { name: '/collection_add' }).result
    EventBusUtils.getInstance().fire(new CollectionChangeEvent())
  }
}

function showFailure(error: unknown) {
  ToastUtils.instance.showError(failureText(error))
}
