import { LaunchUtils } from '../../common/host/launch_utils'
import { playTrainingVideo } from '../../common/ui/dialogs/training_video'
import { ToastUtils } from '../../common/ui/toasts/toast_utils'

/** What the menus of the store's checklist and of its dashboard offer. */
export const storeMenu = {
  faq: { title: 'অনলাইন স্টোর সম্পর্কে বিস্তারিত', icon: 'assets/images/pos/green_faq.svg' },
  video: { title: 'কিভাবে ব্যবহার করবেন', icon: 'assets/images/usage_menu_icon.svg' },
  settings: { title: 'স্টোর সেটিংস', icon: 'assets/images/sell_settings_menu_icon.svg' },
  products: { title: 'পণ্যের লিস্ট', icon: 'assets/images/stock_list_menu_icon.svg' },
}

export function openStoreFaq() {
  LaunchUtils.openUrl(import.meta.env.VITE_STORE_FAQ_URL).catch(console.error)
}

/** The key of the store's training videos. */
export const videoKey = 'webstore_dashboard'

export function playStoreVideo() {
  void playTrainingVideo(videoKey, ToastUtils.instance.showError)
}
