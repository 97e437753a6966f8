import { toasts } from '../../../../common/ui/toasts/toasts'
import type { Category, SubCategory } from '../../data/category'
import { CategoryRepository } from '../../data/category_repository'
import { GroupEntry } from '../../product_groups/group_entry'

/** A new name and picture for a category or a sub-category. */
export class CategoryChange extends GroupEntry {
  /** What belongs to all shops is not this owner's to change. */
  readonly isAllowed

  constructor(
    private readonly changed: Category | SubCategory,
    tellRefusal: (text: string) => void,
  ) {
    super(changed.name, tellRefusal)
    this.isAllowed = changed.isPublishedForZavik === 0
  }

  /** Gives what was saved; nothing when it wasn't sent or has failed, which the owner is told. */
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
