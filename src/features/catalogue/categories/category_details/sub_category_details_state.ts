import type { Handle } from '../../../../app/page_stack'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { askBeforeLeaving } from '../../../../common/ui/form/ask_before_leaving'
import { toasts } from '../../../../common/ui/toasts/toasts'
import type { SubCategory } from '../../data/category'
import type { SavedCategory } from '../../data/category_repository'
import { CategoryChange } from './category_change'

export class SubCategoryDetailsState {
  readonly change

  constructor(
    private readonly page: Handle<SavedCategory>,
    subCategory: SubCategory,
  ) {
    this.change = new CategoryChange(subCategory, toasts.showError)
    askBeforeLeaving(page, this.change.form, () => page.close(this.change.hasSaved ? {} : undefined))
  }

  update = async () => {
    const saved = await this.change.send()
    if (!saved) return
    await DialogHelper.ask(DialogEnum.subCategoryUpdated, { hideCancel: true })
    this.page.close(saved)
  }
}
