import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { formOf } from '../../../../common/api/form_and_query'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { OneChange } from '../../../../common/ui/one_change'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { Picture } from '../../../../platform/pictures'
import { InventoryApiRepository } from '../../data/inventory_api_repository'
import type { EnteredSubCategory } from '../screens'

/** A new sub-category. That of a category which is still being entered is only given back. */
export class SubCategoryAddState {
  readonly name = signal('')
  readonly thumbFile = signal<Picture | undefined>(undefined)
  readonly #change = new OneChange({ back: 'ignored' })

  constructor(
    private readonly page: Handle<EnteredSubCategory>,
    private readonly parentId?: string,
  ) {}

  save = async () => {
    const entered = { name: this.name.peek(), thumb: this.thumbFile.peek() }
    if (!entered.name) return ToastUtils.instance.showWarning('No name added!')
    if (!this.parentId) return this.page.close(entered)
    const { name, thumb } = entered
    const form = formOf({ name, parent_id: this.parentId, thumb })
    const reply = await this.#change.make(() => new InventoryApiRepository().addSubCategoryApiRequest(form))
    if (!reply) return
    await DialogHelper.ask(DialogEnum.subCategoryAdded, { hideCancel: true })
    this.page.close({ ...entered, saved: reply.data })
  }
}
