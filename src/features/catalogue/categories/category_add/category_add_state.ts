import { signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { askBeforeLeaving } from '../../../../common/ui/form/ask_before_leaving'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import { CategoryRepository, type EnteredCategory } from '../../data/category_repository'
import { GroupEntry } from '../../product_groups/group_entry'

/** A new category. Its sub-categories are sent with it, and none of them before. */
export class CategoryAddState {
  readonly entry = new GroupEntry()
  readonly subCategories = signal<readonly EnteredCategory[]>([])

  constructor(private readonly page: Handle<boolean>) {
    askBeforeLeaving(page, this.entry.form, () => page.close(this.entry.hasSaved))
  }

  addSubCategory = async () => {
    const entered = await openScreen('SubCategoryAddView').result
    if (!entered) return
    this.subCategories.value = [...this.subCategories.value, entered]
    this.entry.form.touch()
  }

  save = async () => {
    const { entered } = this.entry
    if (!entered.name) return ToastUtils.instance.showWarning('Provide Category Name!')
    const add = () => new CategoryRepository().addCategory(entered, this.subCategories.peek())
    if (!(await this.entry.save(add))) return
    await DialogHelper.ask(DialogEnum.categoryAdded, { hideCancel: true })
    this.page.close(true)
  }
}
