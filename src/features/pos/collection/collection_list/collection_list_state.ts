import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { EventBusUtils } from '../../../../common/events/event_bus_utils'
import { CollectionChangeEvent } from '../../../../common/events/reload_events'
import { Loaded } from '../../../../common/ui/loaded'
import { CollectionRepository } from '../../data_layer/collection/collection_repository'
import type { Collections } from '../../data_layer/collection/collections'

/** The collections tab. */
export class CollectionListState {
  readonly collections
  readonly #stopListening = EventBusUtils.getInstance().on(CollectionChangeEvent, () => this.#reload())

  constructor(page: Pick<Handle, 'isOpen'>) {
    this.collections = new Loaded(page, () => new CollectionRepository().getCollectionList())
  }

  openDetails = async ({ id }: Collections) => {
    if (await openScreen('CollectionDetailsView', { collectionId: String(id) }).result) this.#reload()
  }

  dispose() {
    this.#stopListening()
  }

  #reload() {
    void this.collections.load()
  }
}
