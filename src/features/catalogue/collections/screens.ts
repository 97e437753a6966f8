import type { LoadersOf, Screen } from '../../../app/screens'

interface OwnScreens {
  /** A tab of the inventory page. */
  CollectionListView: Screen
  /** The result is true if the collection was added, or may have been. */
  CollectionCreateView: Screen<object, boolean>
  /** The result is true if the collection was changed, or may have been. */
  CollectionDetailsView: Screen<{ collectionId: string }, boolean>
}

declare module '../../../app/screens' {
  interface Screens extends OwnScreens {}
}

export const screens: LoadersOf<OwnScreens> = {
  CollectionListView: async () => (await import('./collection_list/collection_list_view')).CollectionListView,
  CollectionCreateView: async () =>
    (await import('./collection_form/collection_create_view')).CollectionCreateView,
  CollectionDetailsView: async () =>
    (await import('./collection_form/collection_details_view')).CollectionDetailsView,
}
