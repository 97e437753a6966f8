import { signal } from '@preact/signals'
import { createRef } from 'preact'
import { type Handle, pageStack } from '../../../../app/page_stack'
import type { ScreenArguments } from '../../../../app/screens'
import { failureText } from '../../../../common/api/api_failure'
import { Constants } from '../../../../common/formats/constants'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { RunAddToCardAnimation } from '../../../../packages/add_to_cart_animation/add_to_cart_animation'
import { easyCartFlight } from '../../../../packages/add_to_cart_animation/easy_cart_animation'
import { nextPaint } from '../../../../platform/breathe'
import { wantsLessMotion } from '../../../../platform/less_motion'
import type { Products } from '../../data_layer/catalogue/products'
import { SettingsPreferenceRepository } from '../../data_layer/settings/settings_preference_repository'
import { SettingsRepository } from '../../data_layer/settings/settings_repository'
import { PosItemListState } from './item_list/pos_item_list_state'
import { PosLandingMenu } from './pos_landing_menu'
import { PosLandingPresenter, type PosLandingVI } from './pos_landing_presenter'
import type { QuickSellEventInterface } from './quick_sell/quick_sell_state'

export const quickSellTab = 0
export const listTab = 1

/** The counter: a pad and a list that sell into one cart, and the ways on from there. */
export class PosLandingState implements PosLandingVI, QuickSellEventInterface {
  readonly isOrderUpdate
  readonly isLoading = signal(true)
  readonly selectedTab = signal(quickSellTab)
  /** Another number makes the pad anew. */
  readonly pad = signal(0)
  /** Made when it is first looked at, and kept from then on. */
  readonly list = signal<PosItemListState | undefined>(undefined)

  readonly cartItem = signal(0)
  readonly totalAmount = signal(0)
  readonly hasCustomer = signal(false)

  /** Where things fly when they are sold. */
  readonly cartKey = createRef<HTMLElement>()
  readonly flights = signal<readonly { start: DOMRect; end: DOMRect }[]>([])
  runAddToCardAnimation: RunAddToCardAnimation | undefined

  readonly presenter
  readonly menu
  readonly #page

  constructor(page: Handle<boolean>, { isOrderUpdate, isQuickSellFirst }: ScreenArguments<'PosLandingView'>) {
    this.#page = page
    this.isOrderUpdate = isOrderUpdate
    this.presenter = new PosLandingPresenter(this, page, isOrderUpdate)
    this.menu = new PosLandingMenu(this.presenter)
    page.onBack = () => this.#goBack()
    void this.presenter.initDatabaseInitially()
    void this.getPosSettingsData()
    if (!isQuickSellFirst) this.selectTab(listTab)
  }

  /** The pad begins afresh each time, the list stays as it was left. */
  selectTab(tab: number) {
    this.selectedTab.value = tab
    if (tab === listTab) this.list.value ??= new PosItemListState(this.#page, this.#sell)
  }

  /** The counter opens with the settings that it knows. Only a first sale has to wait for them. */
  getPosSettingsData = async () => {
    if (await new SettingsPreferenceRepository().getPosSetting()) return this.onStopLoading()
    const failure = await new SettingsRepository().getPosSettings().then(() => undefined, failureText)
    if (failure === Constants.internetError || !this.#page.isOpen) return
    if (failure !== undefined) ToastUtils.instance.showError(failure)
    await this.presenter.getQuickSellVat()
    this.onStopLoading()
  }

  onStopLoading() {
    this.isLoading.value = false
  }

  notifyCartItem(count: number) {
    this.cartItem.value = count
    this.list.peek()?.recount()
  }

  notifyTotalAmount(amount: number) {
    this.totalAmount.value = amount
  }

  notifyCustomer(hasCustomer: boolean) {
    this.hasCustomer.value = hasCustomer
  }

  notifyNewSale() {
    this.pad.value += 1
  }

  addQuickSellItem(name: string, price: number, skuId?: string) {
    return this.presenter.addQuickSellItem(name, price, skuId)
  }

  removeLastItemIntoDatabase(skuId: string | undefined) {
    void this.presenter.removeLastItemIntoDatabase(skuId)
  }

  addAnimation(key: HTMLElement) {
    if (!this.cartKey.current || wantsLessMotion()) return
    const flight = { start: key.getBoundingClientRect(), end: this.cartKey.current.getBoundingClientRect() }
    this.flights.value = [...this.flights.peek(), flight]
    setTimeout(() => {
      this.flights.value = this.flights.peek().filter(other => other !== flight)
    }, easyCartFlight)
  }

  dispose() {
    this.presenter.dispose()
    this.list.peek()?.dispose()
  }

  /** The new count comes first: the flight only adorns it. */
  readonly #sell = (product: Products, thumbnail: HTMLElement) => {
    void this.presenter.setInitialDataIntoDatabaseForProducts(product)
    void nextPaint().then(() => this.runAddToCardAnimation?.(thumbnail))
  }

  #goBack() {
    if (this.cartItem.peek() === 0 || this.isOrderUpdate) this.#page.close()
    else void this.#askBeforeLeaving()
  }

  /** The dialog's code comes after the counter stands, and only one dialog however often back is pressed. */
  async #askBeforeLeaving() {
    const { DialogEnum } = await import('../../../../common/ui/dialogs/dialog_enum')
    const { DialogHelper } = await import('../../../../common/ui/dialogs/dialog_helper')
    if (pageStack.top.peek() !== this.#page) return
    if ((await DialogHelper.ask(DialogEnum.leaveSelectionConfirm)) !== 'second') return
    void this.presenter.clearAllData()
    this.#page.close()
  }
}
