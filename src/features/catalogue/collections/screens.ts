import type { LoadersOf, Screen } from '../../../app/screens'

interface OwnScreens {
  /** A tab of the inventory. */
  CollectionListView: Screen
  /** True when the collection was added. */
  CollectionCreateView: Screen<object, boolean>
  /** True when the collection was changed. */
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
