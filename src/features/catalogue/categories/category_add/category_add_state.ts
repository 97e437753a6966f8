import { signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { OneChange } from '../../../../common/ui/one_change'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { Picture } from '../../../../platform/pictures'
import { CategoryRepository, type EnteredCategory } from '../../data/category_repository'

/** A new category. Its sub-categories are sent with it, and none of them before. */
export class CategoryAddState {
  readonly name = signal('')
  readonly thumbFile = signal<Picture | undefined>(undefined)
  readonly subCategories = signal<readonly EnteredCategory[]>([])
  readonly #change = new OneChange()

  constructor(private readonly page: Handle<boolean>) {}

  addSubCategory = async () => {
    const entered = await openScreen('SubCategoryAddView').result
    if (entered) this.subCategories.value = [...this.subCategories.value, entered]
  }

  save = async () => {
    const category = { name: this.name.peek(), thumb: this.thumbFile.peek() }
    if (!category.name) return ToastUtils.instance.showWarning('Provide Category Name!')
    const add = () => new CategoryRepository().addCategory(category, this.subCategories.peek())
    if (!(await this.#change.make(add))) return
    await DialogHelper.ask(DialogEnum.categoryAdded, { hideCancel: true })
    this.page.close(true)
  }
}
