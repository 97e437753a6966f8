import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import type { ScreenArguments } from '../../../app/screens'
import { ApiFailure } from '../../../common/api/api_failure'
import { isBackEndSilent } from '../../../common/api/back_end_silence'
import { knownFailures } from '../../../common/api/known_failures'
import { replyInTime } from '../../../common/api/reply_in_time'
import { Owner } from '../../../common/host/owner'
import { Loaded } from '../../../common/ui/loaded'
import { showFailure } from '../../../common/ui/toasts/toasts'
import { nextPaint } from '../../../platform/main_thread'
import type { Product } from '../../catalogue/data/product'
import { CachedSellSettings } from '../../settings/data/cached_sell_settings'
import { SellSettingsRepository } from '../../settings/data/sell_settings_repository'
import { Cart } from '../cart/cart'
import { CartFlights } from './cart_flights'
import { CounterMenu } from './counter_menu'
import { CounterSale } from './counter_sale'
import { CounterListState } from './item_list/counter_list_state'

export const quickSellTab = 0
export const listTab = 1

/** The state of the counter, whose number pad and product list add to the same cart. */
export class CounterState {
  readonly sale
  readonly menu
  /** True as soon as the counter can be shown. Only the very first opening waits for the sell settings. */
  readonly settings
  readonly selectedTab = signal(quickSellTab)
  /** Undefined until the list is opened for the first time. */
  readonly list = signal<CounterListState | undefined>(undefined)
  readonly flights = new CartFlights()

  readonly #page

  constructor(page: Handle<boolean>, { isOrderUpdate, isQuickSellFirst }: ScreenArguments<'PosLandingView'>) {
    this.#page = page
    this.sale = new CounterSale(page, isOrderUpdate)
    this.menu = new CounterMenu(this.sale)
    this.settings = new Loaded(page, () => this.#getSettings(), { onFailure: this.#openWithoutSettings })
    page.onUncovered(this.settings.loadIfMissing)
    page.onBack = () => this.#goBack()
    void this.settings.load()
    // The list may have been opened before the placed order was in the cart.
    void this.sale.begin().then(() => this.list.peek()?.recount())
    if (!isQuickSellFirst) this.selectTab(listTab)
  }

  /** Selects a tab. The pad then starts empty, the list is as the owner left it. */
  selectTab(tab: number) {
    this.selectedTab.value = tab
    if (tab === listTab) this.list.value ??= new CounterListState(this.#page, this.#sell)
  }

  dispose() {
    this.list.peek()?.dispose()
  }

  /** Adds a product to the cart. The animation starts later, so that the new count is shown without delay. */
  readonly #sell = (product: Product, thumbnail: HTMLElement) => {
    this.sale.addProduct(product)
    void nextPaint().then(() => this.flights.flyPicture(thumbnail))
  }

  async #getSettings(): Promise<true> {
    const owner = Owner.current
    if (await new CachedSellSettings().get()) {
      // Another phone may have changed the settings. The counter is shown first, and works without the reply.
      void nextPaint().then(this.#renewSettings).catch(console.error)
      return true
    }
    const wasSilent = isBackEndSilent.peek()
    const renewInTime = () => replyInTime(this.#renewSettings())
    // Asks once more after a failure: without the settings, the first quick sale has no VAT.
    const isRenewed = await renewInTime().catch(() => {
      owner.assertSignedIn()
      return renewInTime()
    })
    if (!isRenewed) throw new ApiFailure(knownFailures.noNetwork)
    // The list may still be waiting for a request that was sent before the connection worked.
    if (wasSilent) this.list.peek()?.reload()
    return true
  }

  readonly #renewSettings = async () => {
    await new SellSettingsRepository().getSettings()
    await this.sale.readQuickSellVat()
  }

  /** Shows the counter all the same. The settings are then requested whenever the owner returns to it. */
  readonly #openWithoutSettings = (error: unknown) => {
    if (!this.settings.value.peek()) showFailure(error)
    this.settings.value.value = true
  }

  #goBack() {
    const isUntouched = this.sale.units.peek() === 0 && !new Cart().sale.lastAttempt
    if (isUntouched || this.sale.isOrderUpdate) this.#page.close()
    else void this.#askBeforeLeaving()
  }

  /**
   * Drops the sale. Asks before that if the cart has lines, once, even if back is pressed again while the dialog's
   * code loads.
   */
  async #askBeforeLeaving() {
    const { DialogEnum } = await import('../../../common/ui/dialogs/dialog_enum')
    const { DialogHelper } = await import('../../../common/ui/dialogs/dialog_helper')
    const { discardSale } = await import('../parts/discard_sale')
    if (!this.#page.isOnTop) return
    if (this.sale.units.peek() > 0 && !(await DialogHelper.ask(DialogEnum.leaveSelectionConfirm))) return
    void discardSale(new Cart().sale)
    this.#page.close()
  }
}
