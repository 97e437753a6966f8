import type { Loaders } from '../../../app/screens'

declare module '../../../app/screens' {
  interface Screens {
    WebStoreDashboardView: Screen
    WebStoreOnBoardView: Screen
    WebStoreSettingsView: Screen
    /** The order and the content of the store's home page. */
    ThemeSettingsView: Screen
  }
}

export const screens: Loaders = {
  WebStoreDashboardView: async () =>
    (await import('./dashboard/web_store_dashboard_view')).WebStoreDashboardView,
  WebStoreOnBoardView: async () =>
    (await import('./on_boarding/web_store_on_board_view')).WebStoreOnBoardView,
}
