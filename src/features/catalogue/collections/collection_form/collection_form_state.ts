import { signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { Loaded } from '../../../../common/ui/loaded'
import { OneChange } from '../../../../common/ui/one_change'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { Picture } from '../../../../platform/pictures'
import type { CollectionDetail, CollectionProduct } from '../../data/collection'
import { CollectionRepository } from '../../data/collection_repository'

/** A new collection, or with an id a changed one. */
export class CollectionFormState {
  readonly name = signal('')
  readonly thumbFile = signal<Picture | undefined>(undefined)
  readonly products = signal<readonly CollectionProduct[]>([])
  /** Of a changed collection: how it was when the form was opened. */
  readonly detail: Loaded<CollectionDetail>
  readonly #repository = new CollectionRepository()
  readonly #change = new OneChange()

  constructor(
    private readonly page: Handle<boolean>,
    private readonly collectionId = '',
  ) {
    this.detail = new Loaded(page, () => this.#repository.getCollectionDetails(collectionId))
    this.detail.value.subscribe(detail => {
      this.name.value = detail?.name ?? ''
      this.products.value = detail?.products ?? []
    })
  }

  /** What is chosen takes the place of all products so far; leaving the page without saving changes nothing. */
  manageProducts = async () => {
    const selectedIds = this.#productIds()
    const chosen = await openScreen('InventoryListCollectionView', { selectedIds }).result
    if (chosen) this.products.value = chosen
  }

  save = async () => {
    const name = this.name.peek()
    if (!name) return ToastUtils.instance.showError('কালেকশনের নাম দিতে হবে! ')
    const collection = { name, thumb: this.thumbFile.peek(), productIds: this.#productIds() }
    const isSaved = await this.#change.make(() =>
      this.collectionId
        ? this.#repository.collectionUpdateRequest(collection, this.collectionId)
        : this.#repository.collectionCreateRequest(collection),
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
