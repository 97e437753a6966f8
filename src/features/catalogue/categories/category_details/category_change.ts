import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { failureText } from '../../../../common/api/api_failure'
import { formOf } from '../../../../common/api/form_and_query'
import { EventBusUtils } from '../../../../common/events/event_bus_utils'
import { CategoryChangeEvent } from '../../../../common/events/reload_events'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { Picture } from '../../../../platform/pictures'
import type { Category, SubCategory } from '../../data/category'
import type { CategoryDetailsResponse } from '../../data/category_responses'
import { InventoryApiRepository } from '../../data/inventory_api_repository'

/** A new name and picture for a category or a sub-category. */
export class CategoryChange {
  readonly name
  readonly thumbFile = signal<Picture | undefined>(undefined)
  readonly isLoading = signal(false)
  /** What belongs to all shops is not this owner's to change. */
  readonly isAllowed

  constructor(
    private readonly page: Pick<Handle, 'isOpen'>,
    private readonly changed: Category | SubCategory,
    private readonly tellRefusal: (text: string) => void,
  ) {
    this.name = signal(changed.name ?? '')
    this.isAllowed = changed.isPublishedForZavik === 0
  }

  /**
   * Gives the reply; nothing when it wasn't sent or has failed, which the owner is told. Of a change whose page he has
   * left meanwhile only the lists hear.
   */
  async send(): Promise<CategoryDetailsResponse | undefined> {
    if (this.isLoading.peek()) return undefined
    const name = this.name.peek()
    const objection = name ? !this.isAllowed && 'Published for zavik' : 'The name field is required.'
    if (objection) {
      ToastUtils.instance.showWarning(objection)
      return undefined
    }
    this.isLoading.value = true
    try {
      const form = formOf({ name, thumb: this.thumbFile.peek() })
      const reply = await new InventoryApiRepository().updateCategoryApiRequest(String(this.changed.id), form)
      if (this.page.isOpen) return reply
      EventBusUtils.getInstance().fire(new CategoryChangeEvent())
      return undefined
    } catch (error) {
      this.tellRefusal(failureText(error))
      return undefined
    } finally {
      this.isLoading.value = false
    }
  }
}
