import type { LoadersOf, Screen } from '../../app/screens'
import type { Banner, BannerPicture } from './data/banner'
import type { HomePageSection } from './data/home_page'
import type { SectionKind } from './home_page/section_kinds'
import type { StoreSetting } from './setting_form/store_setting'

interface OwnScreens {
  WebStoreDashboardView: Screen
  WebStoreOnBoardView: Screen
  WebStoreSettingsView: Screen
  WebStoreSettingsEditView: Screen<{ setting: StoreSetting; value?: string | undefined }>
  SocialSettingsView: Screen
  /** Arranges the sections of the store's home page. */
  ThemeSettingsView: Screen
  /** Lets the owner choose new sections for the home page, and returns them. */
  ThemeSettingsSectionView: Screen<object, HomePageSection[]>
  ThemeSettingsSelectionView: Screen<{ kind: SectionKind }, HomePageSection[]>
  /** Closes by itself when a banner was saved. */
  BannerListView: Screen<object, 'Refresh'>
  /** The result is "may be saved" if the owner leaves the form after a request without a reply. */
  BannerSingleItemEditView: Screen<{ banner: Banner; known: readonly Banner[] }, 'saved' | 'may be saved'>
  BannerImageListView: Screen<{ bannerId?: number | undefined }, BannerPicture>
}

declare module '../../app/screens' {
  interface Screens extends OwnScreens {}
}

export const screens: LoadersOf<OwnScreens> = {
  WebStoreDashboardView: async () => (await import('./dashboard/store_dashboard_view')).StoreDashboardView,
  WebStoreOnBoardView: async () => (await import('./checklist/store_checklist_view')).StoreChecklistView,
  WebStoreSettingsView: async () => (await import('./settings/store_settings_view')).StoreSettingsView,
  WebStoreSettingsEditView: async () => (await import('./setting_form/setting_form_view')).SettingFormView,
  SocialSettingsView: async () => (await import('./links/social_links_view')).SocialLinksView,
  ThemeSettingsView: async () => (await import('./home_page/home_page_view')).HomePageView,
  ThemeSettingsSectionView: async () => (await import('./home_page/section_kind_view')).SectionKindView,
  ThemeSettingsSelectionView: async () => (await import('./home_page/section_choice_view')).SectionChoiceView,
  BannerListView: async () => (await import('./banners/banner_list_view')).BannerListView,
  BannerSingleItemEditView: async () => (await import('./banners/banner_form_view')).BannerFormView,
  BannerImageListView: async () => (await import('./banners/banner_pictures_view')).BannerPicturesView,
}
