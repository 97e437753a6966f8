import type { Loaders } from '../../../app/screens'

declare module '../../../app/screens' {
  interface Screens {
    /** A tab of the inventory. */
    CollectionListView: Screen
    CollectionCreateView: Screen
  }
}

export const screens: Loaders = {
  CollectionCreateView: async () => (await import('./collection_create_view')).CollectionCreateView,
}
