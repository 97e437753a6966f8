import { openScreen } from '../../../../app/open_screen'
import { eventBus } from '../../../../common/events/event_bus'
import { CollectionChangeEvent } from '../../../../common/events/reload_events'
import { Loaded } from '../../../../common/ui/loaded'
import type { ListedCollection } from '../../data/collection'
import { CollectionRepository } from '../../data/collection_repository'

/**
 * The state of the tab with the collections. The tab is removed when another one is shown, while its page
 * remains open. Replies and failures that arrive later are then ignored.
 */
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
