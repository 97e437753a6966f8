import type { LoadersOf, Screen } from '../../app/screens'

interface OwnScreens {
  PosSettingsView: Screen
}

declare module '../../app/screens' {
  interface Screens extends OwnScreens {}
}

export const screens: LoadersOf<OwnScreens> = {
  PosSettingsView: async () => (await import('./sell_settings_view')).SellSettingsView,
}
