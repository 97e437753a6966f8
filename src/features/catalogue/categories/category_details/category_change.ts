import { signal } from '@preact/signals'
import { failureText } from '../../../../common/api/api_failure'
import { OneChange } from '../../../../common/ui/one_change'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { Picture } from '../../../../platform/pictures'
import type { Category, SubCategory } from '../../data/category'
import { CategoryRepository } from '../../data/category_repository'

/** A new name and picture for a category or a sub-category. */
export class CategoryChange {
  readonly name
  readonly thumbFile = signal<Picture | undefined>(undefined)
  /** What belongs to all shops is not this owner's to change. */
  readonly isAllowed
  readonly #change

  constructor(
    private readonly changed: Category | SubCategory,
    tellRefusal: (text: string) => void,
  ) {
    this.name = signal(changed.name ?? '')
    this.isAllowed = changed.isPublishedForZavik === 0
    this.#change = new OneChange({ onFailure: error => tellRefusal(failureText(error)) })
  }

  /** Gives what was saved; nothing when it wasn't sent or has failed, which the owner is told. */
  async send() {
    const entered = { name: this.name.peek(), thumb: this.thumbFile.peek() }
    const objection = entered.name ? !this.isAllowed && 'Published for zavik' : 'The name field is required.'
    if (objection) {
      ToastUtils.instance.showWarning(objection)
      return undefined
    }
    return this.#change.make(() => new CategoryRepository().changeCategory(entered, String(this.changed.id)))
  }
}
