import type { Handle } from '../../../../app/page_stack'
import { failureText } from '../../../../common/api/api_failure'
import { Loaded } from '../../../../common/ui/loaded'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { Logs } from '../../data/product_log'
import { ProductRepository } from '../../data/product_repository'

export class ProductLogState {
  readonly logs: Loaded<readonly Logs[]>

  constructor(page: Handle, productId: string) {
    const ask = () => new ProductRepository().getProductLogApiRequest(productId)
    this.logs = new Loaded<readonly Logs[]>(page, ask, { onFailure: showNone })
  }
}

function showNone(error: unknown) {
  ToastUtils.instance.showWarning(failureText(error))
  return []
}
