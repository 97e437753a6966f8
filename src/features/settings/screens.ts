import type { Loaders } from '../../app/screens'

declare module '../../app/screens' {
  interface Screens {
    PosSettingsView: Screen
  }
}

export const screens: Loaders = {
  PosSettingsView: async () => (await import('./pos_settings_view')).PosSettingsView,
}
