import type { Handle } from '../../../app/page_stack'
import type { ScreenArguments, ScreenName } from '../../../app/screens'
import { toJsonText } from '../../../common/api/json_text'
import { NetworkChecker } from '../../../common/api/network_checker'
import { EventHandler } from '../../../common/host/analytics/event_handler'
import type { HostSignal } from '../../../common/host/host_messages'
import { LaunchUtils } from '../../../common/host/launch_utils'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { Loaded } from '../../../common/ui/loaded'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'
import { HomeRepository, type ReportData } from '../data/home_repository'
import { HomeEvent, homeScreen } from '../parts/home_event'
import { LedgrinCommonUtil } from '../parts/ledgrin_common_util'
import { openFrom } from '../parts/open_from'
import { type HomeSections, homeSections } from './home_sections'

const open = openFrom(homeScreen)

/** The first page of the accounting book. */
export class AccountingHomeState {
  readonly event = new HomeEvent()
  readonly sections: HomeSections
  readonly #host = new PlatformConnection()
  readonly #landing: Loaded<true>
  #faqUrl = ''
  #videoUrl = ''

  constructor(private readonly page: Handle) {
    this.sections = homeSections(page, this.event)
    this.#landing = new Loaded(page, () => this.#land(), {
      onOffline: () => LedgrinCommonUtil.showWaitForInternetDialog(page),
    })
  }

  dispose() {
    EventHandler.lastClassName = homeScreen
  }

  /** Loads everything, also anew. Without a network what was shown stays until there is one. */
  load = () => this.#landing.load()

  /** Opens a page after which the book may have changed. */
  navigate = async <Name extends ScreenName>(name: Name, given: ScreenArguments<Name>) => {
    const openAny = open as (name: ScreenName, given: object) => Handle<unknown>
    if ((await openAny(name, given).result) === true) await this.load()
  }

  /** Carries out a choice of the menu, and tells of it at once, not when the page has been left. */
  select = (key: string) => {
    const choice = this.#choices[key]
    if (!choice) return
    const [label, act] = choice
    act()
    this.event.tell('select_from_overflow_menu', { 'selected menu': label })
  }

  viewOverflowMenuEvent = () => this.event.tell('view_overflow_menu')

  /** Without a report the host shows them all. */
  navigateToReport = (report?: ReportData) =>
    this.#host.navigateWithData('go_to_report', report ? toJsonText(report) : 'other_report')

  goToProfitLossReport = () => this.#host.navigateWithoutData('to_profit_loss_report')

  /** What is collected or paid there changes the book. */
  goToDueTracker = async (screen: HostSignal) => {
    const isLoaded = Boolean(this.sections.dues.value.peek())
    await this.#host.navigateWithoutData(screen)
    if (isLoaded && this.page.isOpen) await this.load()
  }

  /** Opens nothing until there are figures to explain. What changes there shows with the next load. */
  openReport = (root: 'income' | 'expense') => {
    if (this.sections.profit.value.peek()) open('AccountExpenseReport', { root })
  }

  readonly #choices: { [key: string]: [label: string, act: () => unknown] | undefined } = {
    MoreAboutAccounting: ['Faq', () => this.#launchFAQURL()],
    ShowVideo: ['Play video', () => this.#host.navigateWithData('play_video', this.#videoUrl)],
    ExpenseAccordingToAccounts: ['Account expense report', () => this.navigate('AccountExpenseReport', {})],
    AllAccounts: ['Account List', () => this.navigate('AccountListMain', {})],
    ManageAccounts: ['Chart of account', () => this.navigate('AccountingListMain', {})],
    SeeReport: ['Report', () => this.navigateToReport()],
    account_adjustment: ['balance_adjustment', () => this.#adjustBalance()],
  }

  /** Begins all over: each section then loads and fails by itself. */
  async #land(): Promise<true> {
    await NetworkChecker.instance.insist()
    this.event.begin('view_expense_tracker_landing')
    void this.#loadHomeData()
    for (const section of Object.values(this.sections)) void section.loadAnew()
    return true
  }

  async #loadHomeData() {
    const data = await new HomeRepository().getHomeData().catch(console.error)
    if (!data) return
    this.#faqUrl = data.faq_url
    this.#videoUrl = ''
    const video = await this.#host.getVideo(data.video_key)
    this.#videoUrl = video?.video_url ?? ''
  }

  /** Only once there is an account to adjust. */
  #adjustBalance() {
    const [first, ...others] = this.sections.accounts.value.peek()?.list ?? []
    if (first) return this.navigate('ScreenBalanceAdjustment', { accounts: [first, ...others] })
  }

  #launchFAQURL() {
    LaunchUtils.openUrl(this.#faqUrl).catch(() => ToastUtils.instance.showPlain('Could not view website'))
  }
}
