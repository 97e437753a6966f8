import type { Handle } from '../../../../app/page_stack'
import { Loaded } from '../../../../common/ui/loaded'
import type { ProductChange } from '../../data/product_log'
import { ProductRepository } from '../../data/product_repository'

export class ProductLogState {
  readonly changes: Loaded<readonly ProductChange[]>

  constructor(page: Handle, productId: string) {
    this.changes = new Loaded<readonly ProductChange[]>(page, () =>
      new ProductRepository().getProductLog(productId),
    )
  }
}
