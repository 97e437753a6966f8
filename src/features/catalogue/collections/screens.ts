import type { Loaders } from '../../../app/screens'

declare module '../../../app/screens' {
  interface Screens {
    /** A tab of the inventory. */
    CollectionListView: Screen
    /** True when the collection was added. */
    CollectionCreateView: Screen<object, boolean>
    /** True when the collection was changed. */
    CollectionDetailsView: Screen<{ collectionId: string }, boolean>
  }
}

export const screens: Loaders = {
  CollectionListView: async () => (await import('./collection_list/collection_list_view')).CollectionListView,
  CollectionCreateView: async () =>
    (await import('./collection_form/collection_create_view')).CollectionCreateView,
  CollectionDetailsView: async () =>
    (await import('./collection_form/collection_details_view')).CollectionDetailsView,
}
