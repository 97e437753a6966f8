import type { Handle } from '../../../../app/page_stack'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { askBeforeLeaving } from '../../../../common/ui/form/ask_before_leaving'
import { SafeRepeat } from '../../../../common/ui/safe_repeat'
import { toasts } from '../../../../common/ui/toasts/toasts'
import type { SubCategory } from '../../data/category'
import { CategoryRepository, type EnteredCategory } from '../../data/category_repository'
import { GroupForm } from '../../product_groups/group_form'
import type { EnteredSubCategory } from '../screens'
import { NewCategories } from './new_categories'

/**
 * The state of the form for a new sub-category. If its category isn't saved yet, there is no `parentId`: the
 * form then sends nothing, and only returns what was entered.
 */
export class SubCategoryAddState {
  readonly groupForm = new GroupForm()
  readonly #repository = new CategoryRepository()
  readonly #newCategories = new NewCategories()
  /** Avoids a second sub-category after a lost reply, since the owner can't delete sub-categories. */
  readonly #adding = new SafeRepeat(
    (entered: EnteredCategory, added: SubCategory | undefined) =>
      added
        ? this.#repository.changeCategory(entered, String(added.id))
        : this.#repository.addSubCategory(entered, this.parentId!),
    ({ name }) =>
      this.#newCategories.find(
        name,
        categories => categories.find(({ id }) => String(id) === this.parentId)?.subCategories ?? [],
      ),
  )

  constructor(
    private readonly page: Handle<EnteredSubCategory>,
    private readonly parentId?: string,
  ) {
    askBeforeLeaving(page, this.groupForm.form, () =>
      page.close(this.groupForm.hasSaved ? { ...this.groupForm.entered, saved: {} } : undefined),
    )
  }

  save = async () => {
    const { entered } = this.groupForm
    if (!entered.name) return toasts.showWarning('No name added!')
    if (!this.parentId) return this.page.close(entered)
    const saved = await this.groupForm.save(() => this.#adding.make(entered))
    if (!saved) return
    await DialogHelper.ask(DialogEnum.subCategoryAdded, { hideCancel: true })
    this.page.close({ ...entered, saved })
  }
}
