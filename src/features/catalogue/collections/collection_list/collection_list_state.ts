import { openScreen } from '../../../../app/open_screen'
import { eventBus } from '../../../../common/events/event_bus'
import { CollectionChangeEvent } from '../../../../common/events/reload_events'
import { Loaded } from '../../../../common/ui/loaded'
import type { ListedCollection } from '../../data/collection'
import { CollectionRepository } from '../../data/collection_repository'

/** The collections tab. It ends before its page: whatever comes after that is neither shown nor told. */
export class CollectionListState {
  isOpen = true
  readonly collections
  readonly #stopListening = eventBus.on(CollectionChangeEvent, () => this.#reload())

  constructor() {
    this.collections = new Loaded(this, () => new CollectionRepository().getCollections())
  }

  openDetails = async ({ id }: ListedCollection) => {
    if (await openScreen('CollectionDetailsView', { collectionId: String(id) }).result) this.#reload()
  }

  dispose() {
    this.isOpen = false
    this.#stopListening()
  }

  #reload() {
    void this.collections.load()
  }
}
