import type { Loaders } from '../../app/screens'
import type { DefaultBanner, WebStoreBanner } from './data/web_store_banner'
import type { WebStoreThemeSettings } from './data/web_store_theme'
import type { SectionKind } from './home_page/section_kinds'
import type { StoreSetting } from './settings_edit/store_setting'

declare module '../../app/screens' {
  interface Screens {
    WebStoreDashboardView: Screen
    WebStoreOnBoardView: Screen
    WebStoreSettingsView: Screen
    /** True when the setting was saved. */
    WebStoreSettingsEditView: Screen<{ setting: StoreSetting; value?: string | undefined }, boolean>
    SocialSettingsView: Screen
    /** The order and the content of the store's home page. */
    ThemeSettingsView: Screen
    /** The new sections. */
    ThemeSettingsSectionView: Screen<object, WebStoreThemeSettings[]>
    ThemeSettingsSelectionView: Screen<{ kind: SectionKind }, WebStoreThemeSettings[]>
    /** Leads back by itself when a banner was saved. */
    BannerListView: Screen<object, 'Refresh'>
    /** "may be saved" when it was left after a try without an answer. */
    BannerSingleItemEditView: Screen<{ banner: WebStoreBanner }, 'saved' | 'may be saved'>
    BannerImageListView: Screen<{ bannerId?: number | undefined }, DefaultBanner>
  }
}

export const screens: Loaders = {
  WebStoreDashboardView: async () =>
    (await import('./dashboard/web_store_dashboard_view')).WebStoreDashboardView,
  WebStoreOnBoardView: async () =>
    (await import('./on_boarding/web_store_on_board_view')).WebStoreOnBoardView,
  WebStoreSettingsView: async () => (await import('./settings/web_store_settings_view')).WebStoreSettingsView,
  WebStoreSettingsEditView: async () =>
    (await import('./settings_edit/web_store_settings_edit_view')).WebStoreSettingsEditView,
  SocialSettingsView: async () => (await import('./links/social_settings_view')).SocialSettingsView,
  ThemeSettingsView: async () => (await import('./home_page/theme_settings_view')).ThemeSettingsView,
  ThemeSettingsSectionView: async () =>
    (await import('./home_page/theme_settings_section_view')).ThemeSettingsSectionView,
  ThemeSettingsSelectionView: async () =>
    (await import('./home_page/theme_settings_selection_view')).ThemeSettingsSelectionView,
  BannerListView: async () => (await import('./banners/banner_list_view')).BannerListView,
  BannerSingleItemEditView: async () =>
    (await import('./banners/banner_single_item_edit_view')).BannerSingleItemEditView,
  BannerImageListView: async () => (await import('./banners/banner_image_list_view')).BannerImageListView,
}
