import type { Loaders } from '../../../app/screens'

declare module '../../../app/screens' {
  interface Screens {
    WebStoreDashboardView: Screen
    WebStoreOnBoardView: Screen
  }
}

export const screens: Loaders = {}
