import type { Handle } from '../../../app/page_stack'
import { toJsonText } from '../../../common/api/json_text'
import { network } from '../../../common/api/network'
import type { HostSignal } from '../../../common/host/host_messages'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { openNoInternetDialog } from '../../../common/ui/dialogs/no_internet_dialog'
import { Loaded } from '../../../common/ui/loaded'
import type { ReportData } from '../data/home_repository'
import { followBook } from '../parts/book_version'
import { HomeEvent, homeScreen } from '../parts/home_event'
import { AccountingHomeMenu } from './accounting_home_menu'
import { type HomeSections, homeSections } from './home_sections'

/** The first page of the accounting book. */
export class AccountingHomeState {
  readonly event = new HomeEvent()
  readonly menu = new AccountingHomeMenu(this.event)
  readonly sections: HomeSections
  readonly open = homeScreen.open
  readonly dispose = homeScreen.leave
  readonly #host = new PlatformConnection()
  readonly #landing: Loaded<true>

  constructor(private readonly page: Handle) {
    this.sections = homeSections(page, this.event)
    this.#landing = new Loaded(page, () => this.#land(), { onOffline: this.#tellOffline })
    followBook(page, this.load)
  }

  /** Everything, also anew, from empty: its rows lead to forms, and nobody may edit what isn't true any more. */
  load = () => {
    for (const section of Object.values(this.sections)) section.value.value = undefined
    return this.#landing.load()
  }

  /** A report that the host shows. */
  openHostReport = (report: ReportData) => this.#host.navigateWithData('go_to_report', toJsonText(report))

  goToProfitLossReport = () => this.#host.navigateWithoutData('to_profit_loss_report')

  /** What is collected or paid there changes the book. */
  goToDueTracker = async (screen: HostSignal) => {
    const isLoaded = Boolean(this.sections.dues.value.peek())
    await this.#host.navigateWithoutData(screen)
    if (isLoaded && this.page.isOpen) await this.load()
  }

  /** Opens nothing until there are figures to explain. */
  openReport = (root: 'income' | 'expense') => {
    if (this.sections.profit.value.peek()) this.open('AccountExpenseReport', { root })
  }

  /** The home waits for a network, and then the dialog goes too. */
  #tellOffline = () => {
    const dialog = openNoInternetDialog('large', this.load)
    void network.untilConnected().then(() => dialog.close())
  }

  /** Begins all over: each section then loads and fails by itself. */
  async #land(): Promise<true> {
    await network.insist()
    this.event.begin('view_expense_tracker_landing')
    void this.menu.load()
    for (const section of Object.values(this.sections)) void section.load()
    return true
  }
}
