import { signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { formOf } from '../../../../common/api/form_and_query'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { OneChange } from '../../../../common/ui/one_change'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { Picture } from '../../../../platform/pictures'
import type { CategoryRequestData, SubCategoryRequestData } from '../../data/category_request_data'
import { InventoryApiRepository } from '../../data/inventory_api_repository'

/** A new category. Its sub-categories are sent with it, and none of them before. */
export class CategoryAddState {
  readonly name = signal('')
  readonly thumbFile = signal<Picture | undefined>(undefined)
  readonly subCategoryList = signal<readonly SubCategoryRequestData[]>([])
  readonly #change = new OneChange({ back: 'ignored' })

  constructor(private readonly page: Handle<boolean>) {}

  addSubCategory = async () => {
    const entered = await openScreen('SubCategoryAddView').result
    if (entered) this.subCategoryList.value = [...this.subCategoryList.value, entered]
  }

  save = async () => {
    const category = {
      categoryName: this.name.peek(),
      thumb: this.thumbFile.peek(),
      subCategories: this.subCategoryList.peek(),
    }
    if (!category.categoryName) return ToastUtils.instance.showWarning('Provide Category Name!')
    const form = prepareCatPostData(category)
    if (!(await this.#change.make(() => new InventoryApiRepository().addCategoryApiRequest(form)))) return
    await DialogHelper.ask(DialogEnum.categoryAdded, { hideCancel: true })
    this.page.close(true)
  }
}

function prepareCatPostData({ categoryName, thumb, subCategories }: CategoryRequestData): FormData {
  return formOf({
    category_name: categoryName,
    category_thumb: thumb,
    sub_category: subCategories.map(subCategory => ({ name: subCategory.name, thumb: subCategory.thumb })),
  })
}
