import type { Handle } from '../../../app/page_stack'
import { toJsonText } from '../../../common/api/json_text'
import { network } from '../../../common/api/network'
import type { HostSignal } from '../../../common/host/host_messages'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { openNoInternetDialog } from '../../../common/ui/dialogs/no_internet_dialog'
import { Loaded } from '../../../common/ui/loaded'
import type { ReportData } from '../data/home_repository'
import { reloadOnBookChange } from '../parts/book_version'
import { HomeEvent, homeScreen } from '../parts/home_event'
import { AccountingHomeMenu } from './accounting_home_menu'
import { type HomeSections, homeSections } from './home_sections'

/** The state of the home page of the books. */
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
    reloadOnBookChange(page, this.load)
  }

  /**
   * Clears all sections, then loads them. The old rows must not stay, since they lead to forms in which the
   * owner would edit outdated data.
   */
  load = () => {
    for (const section of Object.values(this.sections)) section.value.value = undefined
    return this.#landing.load()
  }

  openHostReport = (report: ReportData) => this.#host.sendData('go_to_report', toJsonText(report))

  goToProfitLossReport = () => this.#host.sendSignal('to_profit_loss_report')

  /**
   * Opens one of the host's screens for dues. Then reloads the home page, because payments made there
   * change the books.
   */
  goToDueTracker = async (screen: HostSignal) => {
    const isLoaded = Boolean(this.sections.dues.value.peek())
    await this.#host.sendSignal(screen)
    if (isLoaded && this.page.isOpen) await this.load()
  }

  /** Opens the report on heads. Does nothing until income and expense are loaded. */
  openReport = (root: 'income' | 'expense') => {
    if (this.sections.profit.value.peek()) this.open('AccountExpenseReport', { root })
  }

  /** Shows a dialog that closes by itself when there is a network. The home page then reloads. */
  #tellOffline = () => {
    const dialog = openNoInternetDialog('large', this.load)
    void network.untilConnected().then(() => dialog.close())
  }

  /** Starts to load all sections. Each of them then loads and fails separately. */
  async #land(): Promise<true> {
    await network.assertOnline()
    this.event.begin('view_expense_tracker_landing')
    void this.menu.load()
    for (const section of Object.values(this.sections)) void section.load()
    return true
  }
}
