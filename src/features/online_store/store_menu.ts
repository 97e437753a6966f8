import { LaunchUtils } from '../../common/host/launch_utils'
import type { MenuEntry } from '../../common/ui/buttons/icon_menu'
import { playTrainingVideo } from '../../common/ui/dialogs/training_video'
import { toasts } from '../../common/ui/toasts/toasts'

interface MenuActions {
  settings: () => unknown
  /** Opens the products. Only the menu of the checklist has this entry. */
  products?: () => unknown
}

/** Returns the menu of the store's checklist or of its dashboard. */
export function storeMenu({ settings, products }: MenuActions): readonly MenuEntry[] {
  const menu: MenuEntry[] = [
    {
      title: 'অনলাইন স্টোর সম্পর্কে বিস্তারিত',
      icon: 'assets/images/pos/green_faq.svg',
      open: openStoreFaq,
    },
    { title: 'কিভাবে ব্যবহার করবেন', icon: 'assets/images/usage_menu_icon.svg', open: playStoreVideo },
    { title: 'স্টোর সেটিংস', icon: 'assets/images/sell_settings_menu_icon.svg', open: settings },
  ]
  if (products) {
    menu.push({ title: 'পণ্যের লিস্ট', icon: 'assets/images/stock_list_menu_icon.svg', open: products })
  }
  return menu
}

export function openStoreFaq() {
  LaunchUtils.openUrl(import.meta.env.VITE_STORE_FAQ_URL).catch(console.error)
}

/** The key of the store's training videos. */
export const videoKey = 'webstore_dashboard'

function playStoreVideo() {
  void playTrainingVideo(videoKey, toasts.showError)
}
