import type { Loaders } from '../../app/screens'

declare module '../../app/screens' {
  interface Screens {
    PosSettingsView: Screen
  }
}

export const screens: Loaders = {
  PosSettingsView: async () => (await import('./sell_settings_view')).SellSettingsView,
}
