import { signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { askBeforeLeaving } from '../../../../common/ui/form/ask_before_leaving'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import { type Category, SubCategory } from '../../data/category'
import type { SavedCategory } from '../../data/category_repository'
import { CategoryChange } from './category_change'

export class CategoryDetailsState {
  readonly change
  readonly subCategories

  constructor(
    private readonly page: Handle<boolean>,
    private readonly category: Category,
  ) {
    this.change = new CategoryChange(category, ToastUtils.instance.showWarning)
    askBeforeLeaving(page, this.change.form, () => page.close(this.change.hasSaved))
    this.subCategories = signal<readonly SubCategory[]>(category.subCategories ?? [])
  }

  /** The dialog's cross leads back to the page, for a further change. */
  update = async () => {
    if (!(await this.change.send())) return
    if (await DialogHelper.ask(DialogEnum.categoryAdded)) this.page.close(true)
  }

  openProducts = () => {
    openScreen('StockView', { openOnCategoryTab: false, source: '', category: this.category })
  }

  addSubCategory = async () => {
    const entered = await openScreen('SubCategoryAddView', { parentId: String(this.category.id) }).result
    if (entered?.saved?.id !== undefined) this.#list(this.subCategories.peek(), entered.saved)
  }

  openSubCategory = async (subCategory: SubCategory) => {
    const changed = await openScreen('SubCategoryDetailsPage', { subCategory }).result
    const others = this.subCategories.peek().filter(({ id }) => id !== changed?.id)
    if (changed && others.length < this.subCategories.peek().length) this.#list(others, changed)
  }

  /** At the end, without a picture until the list of categories is loaded again. Its record shows it until then. */
  #list(others: readonly SubCategory[], { id, name, parentId, isPublishedForZavik }: SavedCategory) {
    const added = Object.assign(new SubCategory(), { id, name, parentId, isPublishedForZavik })
    this.category.subCategories = [...others, added]
    this.subCategories.value = this.category.subCategories
  }
}
