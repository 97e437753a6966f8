/*
 * Keeps a product's log for its page: undefined while waiting, then the entries, or an empty list
 * after a failure other than a missing network.
 */
import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { Constants } from '../../../../common/formats/constants'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { Logs } from '../../data_layer/catalogue/product/product_log'
import { ProductLogPresenter } from './product_log_presenter'

export class ProductLogState {
  /** Nothing while they are on their way. */
  readonly logs = signal<readonly Logs[] | undefined>(undefined)
  readonly #presenter = new ProductLogPresenter()

  constructor(
    private readonly page: Handle,
    private readonly productId: string,
  ) {}

  load = () => {
    // A reply without logs becomes an empty list, because undefined would look like waiting.
    void this.#presenter.getProductLogApiData(this.productId, this.#failed, ({ logs = [] }) => {
      this.logs.value = logs
    })
  }

  /** Without a network the page goes on waiting, and says so itself. */
  readonly #failed = (message: string) => {
    if (message === Constants.internetError || !this.page.isOpen) return
    ToastUtils.instance.showWarning(message)
    // Ends the waiting, and replaces entries from an earlier load.
    this.logs.value = []
  }
}
