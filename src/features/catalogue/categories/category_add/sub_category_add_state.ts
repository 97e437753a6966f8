import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { OneChange } from '../../../../common/ui/one_change'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { Picture } from '../../../../platform/pictures'
import { CategoryRepository } from '../../data/category_repository'
import type { EnteredSubCategory } from '../screens'

/** A new sub-category. That of a category which is still being entered is only given back. */
export class SubCategoryAddState {
  readonly name = signal('')
  readonly thumbFile = signal<Picture | undefined>(undefined)
  readonly #change = new OneChange()

  constructor(
    private readonly page: Handle<EnteredSubCategory>,
    private readonly parentId?: string,
  ) {}

  save = async () => {
    const entered = { name: this.name.peek(), thumb: this.thumbFile.peek() }
    if (!entered.name) return ToastUtils.instance.showWarning('No name added!')
    const { parentId } = this
    if (!parentId) return this.page.close(entered)
    const saved = await this.#change.make(() => new CategoryRepository().addSubCategory(entered, parentId))
    if (!saved) return
    await DialogHelper.ask(DialogEnum.subCategoryAdded, { hideCancel: true })
    this.page.close({ ...entered, saved })
  }
}
