import type { Loaders } from '../../../app/screens'

declare module '../../../app/screens' {
  interface Screens {
    /** A tab of the inventory. */
    CategoryListView: Screen<{ source: string }>
    CategoryAddView: Screen
  }
}

export const screens: Loaders = {}
