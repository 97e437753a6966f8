import { signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { eventBus } from '../../../../common/events/event_bus'
import { CategoryChangeEvent } from '../../../../common/events/reload_events'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { askBeforeLeaving } from '../../../../common/ui/form/ask_before_leaving'
import { toasts } from '../../../../common/ui/toasts/toasts'
import { cachedCategories } from '../../data/cached_catalogue'
import { type Category, SubCategory } from '../../data/category'
import type { SavedCategory } from '../../data/category_repository'
import { CategoryChange } from './category_change'

export class CategoryDetailsState {
  readonly change
  readonly subCategories
  readonly productCount

  constructor(
    private readonly page: Handle<boolean>,
    private readonly category: Category,
  ) {
    this.change = new CategoryChange(category, toasts.showWarning)
    askBeforeLeaving(page, this.change.form, () => page.close(this.change.hasSaved))
    this.subCategories = signal<readonly SubCategory[]>(category.subCategories ?? [])
    this.productCount = signal(category.products)
  }

  /** Saves the change and closes the page. The dialog's cross leaves the page open for further changes. */
  update = async () => {
    if (!(await this.change.send())) return
    if (await DialogHelper.ask(DialogEnum.categoryAdded)) this.page.close(true)
  }

  /**
   * Opens the products of the category. Afterwards updates their number, here and in the list of categories,
   * since products may have been added or deleted.
   */
  openProducts = async () => {
    await openScreen('StockView', { openOnCategoryTab: false, source: '', category: this.category }).result
    eventBus.fire(new CategoryChangeEvent())
    try {
      this.productCount.value = (await this.#readAnew())?.products
    } catch (error) {
      console.error(error)
    }
  }

  addSubCategory = async () => {
    const entered = await openScreen('SubCategoryAddView', { parentId: String(this.category.id) }).result
    if (entered?.saved) await this.#showSaved(entered.saved)
  }

  openSubCategory = async (subCategory: SubCategory) => {
    const changed = await openScreen('SubCategoryDetailsPage', { subCategory }).result
    if (changed) await this.#showSaved(changed)
  }

  /** Shows a saved sub-category. If the reply didn't contain it, reloads the categories instead. */
  async #showSaved(saved: SavedCategory) {
    if (saved.id !== undefined) return this.#show(this.#withSaved(saved))
    try {
      this.#show((await this.#readAnew())?.subCategories ?? [])
    } catch (error) {
      console.error(error)
      // Makes the list of categories reload when this page closes.
      this.change.hasSaved = true
    }
  }

  async #readAnew() {
    const { records } = await cachedCategories.load(() => undefined)
    return records.find(({ id }) => id === this.category.id)
  }

  /** Returns the sub-categories with the saved one at the end. Its picture appears with the next reload. */
  #withSaved({ id, name, parentId, isPublishedForZavik }: SavedCategory): SubCategory[] {
    const saved = Object.assign(new SubCategory(), { id, name, parentId, isPublishedForZavik })
    return [...this.subCategories.peek().filter(other => other.id !== id), saved]
  }

  /** Shows the sub-categories, and stores them in the record that the list of categories holds too. */
  #show(subCategories: SubCategory[]) {
    this.category.subCategories = subCategories
    this.subCategories.value = subCategories
  }
}
