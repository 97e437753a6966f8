import { computed, type ReadonlySignal, signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { askBeforeLeaving } from '../../../../common/ui/form/ask_before_leaving'
import { OneChange } from '../../../../common/ui/one_change'
import { toasts } from '../../../../common/ui/toasts/toasts'
import type { CachedRecords } from '../../../../local_database/local_database'
import type { Product } from '../../data/product'
import { ProductListState } from '../product_browser/product_list_state'
import { viewProductListEvent } from '../product_browser/view_product_list_event'

/** The state of the page on which the owner chooses the products of a collection. */
export class CollectionPickerState extends ProductListState {
  readonly chosenIds
  /** True if the list contains all chosen products. Some may be missing while it is still loading. */
  readonly #isChoiceComplete = computed(() => {
    if (this.catalogue.progress.value !== 'waiting') return true
    const known = new Set(this.browser.products.value.map(({ id }) => id))
    return [...this.chosenIds.value].every(id => known.has(id))
  })
  readonly #waiting = new OneChange({ isCancellable: true })

  constructor(
    private readonly page: Handle<Product[]>,
    private readonly selectedIds: readonly number[],
  ) {
    super(page)
    this.chosenIds = signal<ReadonlySet<number | undefined>>(new Set(selectedIds))
    askBeforeLeaving(page, this)
  }

  get isTouched() {
    const chosen = this.chosenIds.peek()
    return chosen.size !== this.selectedIds.length || this.selectedIds.some(id => !chosen.has(id))
  }

  /** Reloads the list after a product was changed elsewhere, and resets the choice. */
  override reload() {
    this.chosenIds.value = new Set(this.selectedIds)
    super.reload()
  }

  protected override show(cached: CachedRecords<Product>) {
    super.show(cached)
    if (!cached.isPartial) viewProductListEvent(cached, '')
  }

  toggle({ id }: Product) {
    const chosen = new Set(this.chosenIds.peek())
    if (!chosen.delete(id)) chosen.add(id)
    this.chosenIds.value = chosen
  }

  save = async () => {
    const isComplete = () => becomesTrue(this.#isChoiceComplete)
    if (!this.#isChoiceComplete.peek() && !(await this.#waiting.run(isComplete))) return
    const chosen = this.browser.products.peek().filter(({ id }) => this.chosenIds.peek().has(id))
    if (chosen.length === 0) {
      toasts.showError('কালেকশনের জন্য প্রোডাক্ট সিলেক্ট আবশ্যক।')
      return
    }
    this.page.close(chosen)
  }
}

function becomesTrue(condition: ReadonlySignal<boolean>) {
  return new Promise<void>(resolve => condition.subscribe(isTrue => isTrue && resolve()))
}
