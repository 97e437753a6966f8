import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { NavigationRoute } from '../../../../common/events/navigation_route'
import { FBAddToCart } from '../../../../common/host/analytics/fb_add_to_cart'
import type { Products } from '../../data_layer/catalogue/products'
import { PosOrderDbRepository } from '../../data_layer/order_journey/pos_order_db_repository'
import type { PosOrderCustomer } from '../../data_layer/order_journey/pos_order_journey'
import { SettingsPreferenceRepository } from '../../data_layer/settings/settings_preference_repository'
import { hasPayableBill } from '../common/has_payable_bill'
import { pickCustomer } from '../common/pick_customer'

/** What the counter shows of the cart. */
export interface PosLandingVI {
  notifyCartItem(count: number): void
  notifyTotalAmount(amount: number): void
  notifyCustomer(hasCustomer: boolean): void
  /** The last sale is over. */
  notifyNewSale(): void
}

/** Puts the sale together in the one cart, which all screens of a sale share, and leads on to these. */
export class PosLandingPresenter {
  readonly #cart = new PosOrderDbRepository()
  #flagTimer: ReturnType<typeof setTimeout> | undefined
  /** For quick sales; what lies in the cart keeps the VAT it came with. */
  #quickSellVat = 0

  constructor(
    private readonly view: PosLandingVI,
    private readonly page: Handle<boolean>,
    private readonly isOrderUpdate: boolean,
  ) {
    this.#forgetFlag()
  }

  /** A new sale begins with an empty cart, at once, whatever an earlier one has left there. */
  async initDatabaseInitially(): Promise<void> {
    const isVatKnown = this.getQuickSellVat()
    if (this.isOrderUpdate) {
      await this.#cart.getPosOrderDatabaseData()
      this.refreshDatabaseInfo()
    } else {
      await this.clearAllData()
      await this.#cart.initDatabase()
    }
    await isVatKnown
  }

  async getQuickSellVat(): Promise<void> {
    this.#quickSellVat = await new SettingsPreferenceRepository().getQuickSellVat()
  }

  clearAllData(): Promise<void> {
    return this.#cart.clearOrderJourneyDatabase()
  }

  refreshDatabaseInfo() {
    void this.updateUiElements()
    this.view.notifyCustomer(this.#cart.getCustomerInfo())
  }

  /** VAT counts again as soon as a line bears some. */
  async updateUiElements({ vatCall = true } = {}): Promise<void> {
    if (vatCall) await this.#cart.setVatEnableInfo(this.#cart.isVatAdded())
    if (this.isOrderUpdate) {
      this.view.notifyCartItem(this.#cart.getOrderUpdateProductsQuantity())
      this.view.notifyTotalAmount(this.#cart.getOrderUpdateProductsAmount())
    } else {
      // Lines, not units: half a kilogram alone is no whole unit, but a sale.
      this.view.notifyCartItem(this.#cart.getProductsCount())
      this.view.notifyTotalAmount(this.#cart.getProductsAmount())
    }
  }

  async setInitialDataIntoDatabaseForProducts(product: Products): Promise<void> {
    await this.#cart.setInventoryInfo(product)
    void this.updateUiElements()
  }

  /** Without a `skuId`, or when its line has gone, the entry gets a line of its own. */
  async addQuickSellItem(name: string, price: number, skuId?: string): Promise<string | undefined> {
    const entry = { name, price, vatPercentage: this.#quickSellVat }
    const line = await this.#cart.setQuickSellInfo(entry, skuId === undefined, skuId)
    void this.updateUiElements()
    return line.skuId
  }

  async removeLastItemIntoDatabase(skuId: string | undefined): Promise<void> {
    await this.#cart.removeQuickSellLastItem(skuId)
    void this.updateUiElements()
  }

  async setCustomerData(customer: PosOrderCustomer | undefined): Promise<void> {
    await this.#cart.setCustomerInfo(customer)
    this.view.notifyCustomer(this.#cart.getCustomerInfo())
  }

  async navigateToCustomer(): Promise<void> {
    const customer = await pickCustomer()
    if (customer) await this.setCustomerData(customer)
  }

  cartNavigationChecking() {
    if (this.#cart.getUpdatedInfo().isOrderUpdate) this.page.close(true)
    else void this.#navigateTo('PosOrderCartView')
  }

  async navigateToPayment(): Promise<void> {
    const cart = this.#cart.getUpdatedInfo()
    if (cart.isOrderUpdate) return this.page.close(true)
    if (this.#cart.getProductsCount() === 0) return
    await this.#cart.setUpdatedPrice()
    if (!hasPayableBill(cart)) return
    void new FBAddToCart('1000', this.#cart.getProductsCount(), this.#cart.getProductsAmount()).buildEvent()
    await this.#navigateTo('PosOrderPaymentView')
  }

  dispose() {
    clearTimeout(this.#flagTimer)
  }

  /** Back here, the sale goes on, or the next one begins when this one was finished or dropped there. */
  async #navigateTo(screen: 'PosOrderCartView' | 'PosOrderPaymentView') {
    this.#forgetFlag()
    await openScreen(screen).result
    if (!NavigationRoute.posLandingHaveToUpdate) return this.refreshDatabaseInfo()
    this.#flagTimer = setTimeout(this.#forgetFlag, 2000)
    this.view.notifyNewSale()
    void this.initDatabaseInitially()
    await this.updateUiElements({ vatCall: false })
    this.view.notifyCustomer(this.#cart.getCustomerInfo())
  }

  /** What is set from now on tells of a sale that is still to end. */
  readonly #forgetFlag = () => {
    clearTimeout(this.#flagTimer)
    NavigationRoute.posLandingHaveToUpdate = false
  }
}
