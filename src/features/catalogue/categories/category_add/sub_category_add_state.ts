import type { Handle } from '../../../../app/page_stack'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { askBeforeLeaving } from '../../../../common/ui/form/ask_before_leaving'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import { CategoryRepository } from '../../data/category_repository'
import { GroupEntry } from '../../product_groups/group_entry'
import type { EnteredSubCategory } from '../screens'

/** A new sub-category. That of a category which is still being entered is only given back. */
export class SubCategoryAddState {
  readonly entry = new GroupEntry()

  constructor(
    private readonly page: Handle<EnteredSubCategory>,
    private readonly parentId?: string,
  ) {
    askBeforeLeaving(page, this.entry.form, () =>
      page.close(this.entry.hasSaved ? { ...this.entry.entered, saved: {} } : undefined),
    )
  }

  save = async () => {
    const { entered } = this.entry
    const { parentId } = this
    if (!entered.name) return ToastUtils.instance.showWarning('No name added!')
    if (!parentId) return this.page.close(entered)
    const saved = await this.entry.save(() => new CategoryRepository().addSubCategory(entered, parentId))
    if (!saved) return
    await DialogHelper.ask(DialogEnum.subCategoryAdded, { hideCancel: true })
    this.page.close({ ...entered, saved })
  }
}
