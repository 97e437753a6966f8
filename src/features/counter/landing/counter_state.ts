import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import type { ScreenArguments } from '../../../app/screens'
import { answerInTime } from '../../../common/api/answer_in_time'
import { knownFailures } from '../../../common/api/known_failures'
import { Loaded } from '../../../common/ui/loaded'
import { tellFailure, toasts } from '../../../common/ui/toasts/toasts'
import { nextPaint } from '../../../platform/breathe'
import type { Product } from '../../catalogue/data/product'
import { KeptSellSettings } from '../../settings/data/kept_sell_settings'
import { SellSettingsRepository } from '../../settings/data/sell_settings_repository'
import { Cart } from '../cart/cart'
import { CartFlights } from './cart_flights'
import { CounterMenu } from './counter_menu'
import { CounterSale } from './counter_sale'
import { CounterListState } from './item_list/counter_list_state'

export const quickSellTab = 0
export const listTab = 1

/** The counter: a pad and a list that sell into one cart, and the ways on from there. */
export class CounterState {
  readonly sale
  readonly menu
  /** The counter opens with the settings that it knows. Only a first sale has to wait for them. */
  readonly settings
  readonly selectedTab = signal(quickSellTab)
  /** Made when it is first looked at, and kept from then on. */
  readonly list = signal<CounterListState | undefined>(undefined)
  readonly flights = new CartFlights()

  readonly #page

  constructor(page: Handle<boolean>, { isOrderUpdate, isQuickSellFirst }: ScreenArguments<'PosLandingView'>) {
    this.#page = page
    this.sale = new CounterSale(page, isOrderUpdate)
    this.menu = new CounterMenu(this.sale)
    this.settings = new Loaded(page, () => this.#getSettings(), { onFailure: sellAllTheSame })
    page.onBack = () => this.#goBack()
    void this.settings.load()
    // A placed order's cart comes later than the list.
    void this.sale.begin().then(() => this.list.peek()?.recount())
    if (!isQuickSellFirst) this.selectTab(listTab)
  }

  /** The pad begins afresh each time, the list stays as it was left. */
  selectTab(tab: number) {
    this.selectedTab.value = tab
    if (tab === listTab) this.list.value ??= new CounterListState(this.#page, this.#sell)
  }

  dispose() {
    this.list.peek()?.dispose()
  }

  /** The new count comes first: the flight only adorns it. */
  readonly #sell = (product: Product, thumbnail: HTMLElement) => {
    this.sale.addProduct(product)
    void nextPaint().then(() => this.flights.flyPicture(thumbnail))
  }

  async #getSettings(): Promise<true> {
    if (await new KeptSellSettings().get()) {
      // Another phone may have changed them. That comes after the counter stands, and may fail.
      void nextPaint().then(this.#renewSettings).catch(console.error)
    } else if (!(await answerInTime(this.#renewSettings()))) {
      toasts.showError(knownFailures.noNetwork)
    }
    return true
  }

  readonly #renewSettings = async () => {
    await new SellSettingsRepository().getSettings()
    await this.sale.readQuickSellVat()
  }

  #goBack() {
    if (this.sale.units.peek() === 0 || this.sale.isOrderUpdate) this.#page.close()
    else void this.#askBeforeLeaving()
  }

  /** The dialog's code comes after the counter stands, and only one dialog however often back is pressed. */
  async #askBeforeLeaving() {
    const { DialogEnum } = await import('../../../common/ui/dialogs/dialog_enum')
    const { DialogHelper } = await import('../../../common/ui/dialogs/dialog_helper')
    const { dropSale } = await import('../parts/drop_sale')
    if (!this.#page.isOnTop) return
    if (!(await DialogHelper.ask(DialogEnum.leaveSelectionConfirm))) return
    void dropSale(new Cart().sale)
    this.#page.close()
  }
}

function sellAllTheSame(error: unknown): true {
  tellFailure(error)
  return true
}
