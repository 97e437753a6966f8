/*
 * Carries out what the cart screen asks for, on the stored sale that a payment or item edit then
 * works on too. A change is awaited in the repository first, and only then is the view handed the
 * cart as it now stands. Where lines or the order discount may have changed, the prices are worked
 * out anew in between. Screens opened from here report back through their result, and an empty
 * result leaves the sale as it was.
 */
import { openScreen } from '../../../../app/open_screen'
import { NavigationRoute } from '../../../../common/events/navigation_route'
import type { DiscountData } from '../../data_layer/catalogue/discount_data'
import { PosOrderDbRepository } from '../../data_layer/order_journey/pos_order_db_repository'
import {
  type PosOrderCustomer,
  PosOrderDiscount,
  type PosOrderJourney,
} from '../../data_layer/order_journey/pos_order_journey'
import type { PosOrderProduct } from '../../data_layer/order_journey/pos_order_product'
import { clearSale } from '../common/clear_sale'
import { hasPayableBill } from '../common/has_payable_bill'

export interface PosOrderCartViewInterface {
  /** The cart has changed, though it is the same object. */
  onNotifyChanges(cart: PosOrderJourney): void
}

/** All that the cart screen does to the sale. */
export class PosCartPresenter {
  readonly #repository = new PosOrderDbRepository()

  constructor(private readonly view: PosOrderCartViewInterface) {}

  /** Lines may have changed on other pages, which leave the totals to this one. */
  async getUpdatedInfo(): Promise<void> {
    await this.#repository.setUpdatedPrice()
    this.#notify()
  }

  async isVatEnable(isEnabled: boolean): Promise<void> {
    await this.#repository.setVatEnableInfo(isEnabled)
    this.#notify()
  }

  async isWholeSaleEnable(isEnabled: boolean): Promise<void> {
    await this.#repository.setWholeSaleInfo(isEnabled)
    this.#notify()
  }

  async setCustomerData(customer: PosOrderCustomer | undefined): Promise<void> {
    await this.#repository.setCustomerInfo(customer)
    this.#notify()
  }

  async navigateToSelectDiscount(): Promise<void> {
    // The limit for an order discount is the total before any discount, so an earlier discount
    // doesn't shrink the base for the new one. It is 0 as long as no total has been worked out.
    const { discount, totalAmountWithoutDiscount = 0 } = this.#repository.getUpdatedInfo()
    const entered = await openScreen('AddDiscountView', {
      sellingPrice: totalAmountWithoutDiscount,
      isOrderDiscount: true,
      discountData: discount && discountDataOf(discount),
    }).result
    if (entered) await this.#updateOrderDiscountInfo(entered)
  }

  async navigateToItemEdit(line: PosOrderProduct): Promise<void> {
    if (await openScreen('PosOrderCartItemEditView', { product: line }).result) await this.getUpdatedInfo()
  }

  /**
   * The count is asked first, so an empty cart never reaches the check of the bill. Nothing is
   * recalculated here: the check sees the totals of the last price update.
   */
  navigateToPosPayment() {
    if (this.#repository.getProductsCount() > 0 && hasPayableBill(this.#repository.getUpdatedInfo())) {
      openScreen('PosOrderPaymentView')
    }
  }

  async clearAllData(): Promise<void> {
    // The counter reads this flag once the cart page has closed, so it has to be set before the
    // caller closes the page.
    NavigationRoute.posLandingHaveToUpdate = true
    await clearSale()
  }

  async #updateOrderDiscountInfo({ amount, isPercentage, details }: DiscountData): Promise<void> {
    const discount = new PosOrderDiscount()
    discount.discountAmount = amount
    discount.isPercentage = isPercentage
    discount.discountDetails = details
    // Stored before the prices are updated; the other way round, the view would get totals that
    // lack the new discount.
    await this.#repository.updateOrderDiscount(discount)
    await this.getUpdatedInfo()
  }

  #notify() {
    this.view.onNotifyChanges(this.#repository.getUpdatedInfo())
  }
}

function discountDataOf({ discountAmount, isPercentage, discountDetails }: PosOrderDiscount): DiscountData {
  return { amount: discountAmount, isPercentage, details: discountDetails, endDate: '' }
}
