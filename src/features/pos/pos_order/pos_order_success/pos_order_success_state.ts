/*
 * Keeps what the page of a finished sale displays and hands its events to the presenter. The
 * presenter holds the sale; when its customer changes, it calls onNotifyChanges, which puts a
 * fresh ShownSale into the signal.
 */
import { type Signal, signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { PosOrderApiRepository } from '../../data_layer/order_journey/pos_order_api_repository'
import type { PosOrderCustomer, PosOrderJourney } from '../../data_layer/order_journey/pos_order_journey'
import { isCustomerFixed } from '../common/is_customer_fixed'
import type { CustomerSectionEventInterface } from '../common/order_customer_section'
import { ReceiptPrinting } from '../printer/receipt_printing'
import { PosOrderSuccessPresenter } from './pos_order_success_presenter'
import { saleReceipt } from './sale_receipt'

interface ShownSale {
  charged: number
  /** What the customer still owes; below 0, what is given back. */
  due: number
  customer: PosOrderCustomer | undefined
  isCustomerFixed: boolean
  isOrderUpdate: boolean
}

/** A finished sale. */
export class PosOrderSuccessState implements CustomerSectionEventInterface {
  readonly presenter: PosOrderSuccessPresenter
  readonly sale: Signal<ShownSale>
  readonly printing = new ReceiptPrinting({
    // This initialiser runs before the constructor body has set the presenter, so the arrow looks
    // it up only when a receipt is wanted. It then reads the current sale, including a customer
    // picked after the page opened.
    receipt: partner => saleReceipt(this.presenter.posOrderJourney, partner),
    getPartnerProfile: () => new PosOrderApiRepository().getPartnerProfile(),
    printsByItself: true,
  })

  constructor(page: Handle, waitingSaleKey?: number) {
    this.presenter = new PosOrderSuccessPresenter(this, waitingSaleKey)
    page.onBack = this.presenter.backPressNavigation
    // Must follow the presenter's creation, because #shown asks it for the price.
    this.sale = signal(this.#shown(this.presenter.posOrderJourney))
  }

  dispose() {
    this.printing.dispose()
  }

  onNotifyChanges(cart: PosOrderJourney) {
    this.sale.value = this.#shown(cart)
  }

  onCustomerEventClick = (customer: PosOrderCustomer | undefined) => {
    void this.presenter.setCustomerData(customer)
  }

  /**
   * The price comes from the presenter's own sale and the rest from the argument, so the presenter
   * has to store a changed sale before it notifies. For an edited order with a paidAmount of -50,
   * charged is 50 and due is -50.
   */
  #shown(cart: PosOrderJourney): ShownSale {
    const { dueAmount = 0, paidAmount = 0, isOrderUpdate = false, customer } = cart
    return {
      charged: this.presenter.getUpdatedPrice(),
      due: isOrderUpdate && paidAmount < 0 ? paidAmount : dueAmount,
      customer,
      isCustomerFixed: isCustomerFixed(cart),
      isOrderUpdate,
    }
  }
}
