import { LaunchUtils } from '../../../common/host/launch_utils'
import { PlatformConnection } from '../../../common/host/platform_connection'
import type { MenuEntry } from '../../../common/ui/buttons/icon_menu'
import { toasts } from '../../../common/ui/toasts/toasts'
import { HomeRepository } from '../data/home_repository'
import { type HomeEvent, homeScreen } from '../parts/home_event'

interface HomeMenuEntry extends MenuEntry {
  /** The name of the menu entry in analytics events. */
  key: string
  open: () => unknown
}

export class AccountingHomeMenu {
  readonly #host = new PlatformConnection()
  #faqUrl = ''
  #videoUrl = ''

  constructor(private readonly event: HomeEvent) {}

  readonly entries: readonly HomeMenuEntry[] = [
    {
      title: 'হিসাব খাতা সম্পর্কে বিস্তারিত',
      icon: 'assets/images/menu_question_circle_green.png',
      key: 'Faq',
      open: () => LaunchUtils.openUrl(this.#faqUrl).catch(() => toasts.showPlain('Could not view website')),
    },
    {
      title: 'কিভাবে ব্যবহার করবেন',
      icon: 'assets/images/menu_play_circle_green.png',
      key: 'Play video',
      open: () => this.#host.sendData('play_video', this.#videoUrl),
    },
    {
      title: 'খাত অনুযায়ী লেনদেন',
      icon: 'assets/images/menu_settings_green.png',
      key: 'Account expense report',
      open: () => homeScreen.open('AccountExpenseReport'),
    },
    {
      title: 'অ্যাকাউন্ট সমূহ',
      icon: 'assets/images/menu_box_green.png',
      key: 'Account List',
      open: () => homeScreen.open('AccountListMain'),
    },
    {
      title: 'খাতের তালিকা',
      icon: 'assets/images/menu_account_balance_wallet.png',
      key: 'Chart of account',
      open: () => homeScreen.open('AccountingListMain'),
    },
    {
      title: 'রিপোর্ট দেখুন',
      icon: 'assets/images/profit_report.png',
      key: 'Report',
      open: () => this.#host.sendData('go_to_report', 'other_report'),
    },
  ]

  /**
   * Loads the addresses of the help page and the training video. If that fails, the other menu
   * entries still work.
   */
  async load() {
    const data = await new HomeRepository().getHomeData().catch(console.error)
    if (!data) return
    this.#faqUrl = data.faq_url
    this.#videoUrl = ''
    const video = await this.#host.getVideo(data.video_key)
    this.#videoUrl = video?.video_url ?? ''
  }

  /** Opens the page before it sends the event, so that the event names the home page as `medium`. */
  choose = ({ key, open }: HomeMenuEntry) => {
    open()
    this.event.log('select_from_overflow_menu', { 'selected menu': key })
  }

  dismiss = () => this.event.log('view_overflow_menu')
}
