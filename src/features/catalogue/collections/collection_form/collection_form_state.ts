import { signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { fireWhenClosed } from '../../../../common/events/fire_when_closed'
import { CollectionChangeEvent } from '../../../../common/events/reload_events'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { askBeforeLeaving } from '../../../../common/ui/form/ask_before_leaving'
import { Loaded } from '../../../../common/ui/loaded'
import { SafeRepeat } from '../../../../common/ui/safe_repeat'
import { toasts } from '../../../../common/ui/toasts/toasts'
import type { CollectionDetail, CollectionProduct } from '../../data/collection'
import { CollectionRepository, type EnteredCollection } from '../../data/collection_repository'
import { GroupForm } from '../../product_groups/group_form'

/** The state of the form for a new collection, or for the stored collection with `collectionId`. */
export class CollectionFormState {
  readonly groupForm = new GroupForm()
  readonly products = signal<readonly CollectionProduct[]>([])
  /** The stored collection. Only loaded if there is a `collectionId`. */
  readonly detail: Loaded<CollectionDetail>
  readonly #repository = new CollectionRepository()
  /** Avoids a second collection after a lost reply, since the owner can't delete collections. */
  readonly #adding = new SafeRepeat(
    (collection: EnteredCollection, addedId: string | undefined) =>
      addedId
        ? this.#repository.changeCollection(collection, addedId)
        : this.#repository.addCollection(collection),
    collection => this.#repository.findEqual(collection),
  )

  constructor(
    private readonly page: Handle<boolean>,
    private readonly collectionId = '',
  ) {
    this.detail = new Loaded(page, () => this.#repository.getCollection(collectionId))
    this.detail.value.subscribe(detail => {
      this.groupForm.name.value = detail?.name ?? ''
      this.products.value = detail?.products ?? []
    })
    askBeforeLeaving(page, this.groupForm.form, () => page.close(this.groupForm.hasSaved))
    if (!collectionId) fireWhenClosed(page, new CollectionChangeEvent())
  }

  /** Lets the owner choose all products again. If that page is left without saving, nothing changes. */
  manageProducts = async () => {
    const selectedIds = this.#productIds()
    const chosen = await openScreen('InventoryListCollectionView', { selectedIds }).result
    if (!chosen) return
    this.products.value = chosen
    this.groupForm.form.touch()
  }

  save = async () => {
    const { entered } = this.groupForm
    if (!entered.name) return toasts.showError('কালেকশনের নাম দিতে হবে! ')
    const collection = { ...entered, productIds: this.#productIds() }
    const isSaved = await this.groupForm.save(() =>
      this.collectionId
        ? this.#repository.changeCollection(collection, this.collectionId)
        : this.#adding.make(collection),
    )
    if (!isSaved) return
    const { collectionAdded, collectionUpdated } = DialogEnum
    await DialogHelper.ask(this.collectionId ? collectionUpdated : collectionAdded, { hideCancel: true })
    this.page.close(true)
  }

  #productIds() {
    return this.products.peek().flatMap(({ id }) => id ?? [])
  }
}
