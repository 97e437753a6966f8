import { toasts } from '../../../../common/ui/toasts/toasts'
import type { Category, SubCategory } from '../../data/category'
import { CategoryRepository } from '../../data/category_repository'
import { GroupForm } from '../../product_groups/group_form'

/** The new name and picture of a category or a sub-category. */
export class CategoryChange extends GroupForm {
  /** False for categories that all shops share. The owner can't change them. */
  readonly isAllowed

  constructor(
    private readonly changed: Category | SubCategory,
    tellRefusal: (text: string) => void,
  ) {
    super(changed.name, tellRefusal)
    this.isAllowed = changed.isPublishedForZavik === 0
  }

  /** Sends the change and returns the saved category. On failure, shows a message and returns undefined. */
  async send() {
    const { entered } = this
    const objection = entered.name ? !this.isAllowed && 'Published for zavik' : 'The name field is required.'
    if (objection) {
      toasts.showWarning(objection)
      return undefined
    }
    return this.save(() => new CategoryRepository().changeCategory(entered, String(this.changed.id)))
  }
}
