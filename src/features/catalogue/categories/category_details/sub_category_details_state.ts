import type { Handle } from '../../../../app/page_stack'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { SubCategory } from '../../data/category'
import type { CategoryDetail } from '../../data/category_responses'
import { CategoryChange } from './category_change'

export class SubCategoryDetailsState {
  readonly change

  constructor(
    private readonly page: Handle<CategoryDetail>,
    subCategory: SubCategory,
  ) {
    this.change = new CategoryChange(page, subCategory, ToastUtils.instance.showError)
  }

  update = async () => {
    const reply = await this.change.send()
    if (!reply) return
    await DialogHelper.ask(DialogEnum.subCategoryUpdated, { hideCancel: true })
    this.page.close(reply.data)
  }
}
