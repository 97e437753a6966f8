import { signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { isSameText } from '../../../../common/api/is_same_text'
import { fireWhenClosed } from '../../../../common/events/fire_when_closed'
import { CategoryChangeEvent } from '../../../../common/events/reload_events'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { askBeforeLeaving } from '../../../../common/ui/form/ask_before_leaving'
import { SafeRepeat } from '../../../../common/ui/safe_repeat'
import { toasts } from '../../../../common/ui/toasts/toasts'
import { cachedCategories } from '../../data/cached_catalogue'
import type { Category } from '../../data/category'
import { CategoryRepository, type EnteredCategory } from '../../data/category_repository'
import { GroupForm } from '../../product_groups/group_form'
import { NewCategories } from './new_categories'

/** The state of the form for a new category. Its sub-categories are sent together with it. */
export class CategoryAddState {
  readonly groupForm = new GroupForm()
  readonly subCategories = signal<readonly EnteredCategory[]>([])
  readonly #repository = new CategoryRepository()
  readonly #newCategories = new NewCategories()
  /** Avoids a second category after a lost reply, since the owner can't delete categories. */
  readonly #adding = new SafeRepeat(
    (entered: EnteredCategory, added: Category | undefined) =>
      added
        ? this.#complete(added, entered)
        : this.#repository.addCategory(entered, this.subCategories.peek()),
    ({ name }) => this.#newCategories.find(name, categories => categories),
  )

  constructor(private readonly page: Handle<boolean>) {
    askBeforeLeaving(page, this.groupForm.form, () => page.close(this.groupForm.hasSaved))
    fireWhenClosed(page, new CategoryChangeEvent())
  }

  addSubCategory = async () => {
    const entered = await openScreen('SubCategoryAddView').result
    if (!entered) return
    this.subCategories.value = [...this.subCategories.value, entered]
    this.groupForm.form.touch()
  }

  save = async () => {
    const { entered } = this.groupForm
    if (!entered.name) return toasts.showWarning('Provide Category Name!')
    if (!(await this.groupForm.save(() => this.#adding.make(entered)))) return
    await DialogHelper.ask(DialogEnum.categoryAdded, { hideCancel: true })
    this.page.close(true)
  }

  /**
   * Completes a category that an earlier attempt has added: changes it to the current name and picture, and
   * adds only those sub-categories that are still missing.
   */
  async #complete({ id }: Category, entered: EnteredCategory) {
    await this.#repository.changeCategory(entered, String(id))
    const { records } = await cachedCategories.load(() => undefined)
    const subCategories = records.find(category => category.id === id)?.subCategories ?? []
    const isAdded = ({ name }: EnteredCategory) => subCategories.some(added => isSameText(added.name, name))
    for (const missing of this.subCategories.peek().filter(subCategory => !isAdded(subCategory))) {
      await this.#repository.addSubCategory(missing, String(id))
    }
  }
}
