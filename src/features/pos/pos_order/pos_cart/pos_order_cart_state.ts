/*
 * Holds the cart screen's signals and turns taps into calls on the presenter. The presenter
 * answers through onNotifyChanges, which replaces the cart signal, and the menu follows from that.
 * The calls are not awaited, except when the sale is cleared, where the page must close last.
 */
import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import type { IconMenu } from '../../../../common/ui/buttons/icon_menu'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import type { PosOrderCustomer, PosOrderJourney } from '../../data_layer/order_journey/pos_order_journey'
import type { CustomerSectionEventInterface } from '../common/order_customer_section'
import { PosCartPresenter, type PosOrderCartViewInterface } from './pos_cart_presenter'

const discountEntry: IconMenu = { title: 'ডিসকাউন্ট আপডেট করুন', icon: 'assets/images/ic_discount.svg' }
const vatOffEntry: IconMenu = {
  title: 'ভ্যাট প্রযোজ্য নয়',
  icon: 'assets/images/pos/vat_not_applicable.svg',
}
const vatOnEntry: IconMenu = { title: 'ভ্যাট প্রযোজ্য', icon: 'assets/images/pos/vat_applicable.svg' }
const clearEntry: IconMenu = { title: 'সব পণ্য বাদ দিন', icon: 'assets/images/cross_circle.svg' }

/** The sale in progress, as it stood after the last change that was made here. */
export class PosOrderCartState implements PosOrderCartViewInterface, CustomerSectionEventInterface {
  readonly cart = signal<PosOrderJourney | undefined>(undefined)
  /**
   * Offers the VAT state that is not in force. Until the first notification there is no cart, so
   * the entry that switches VAT on stands here.
   */
  readonly menu = computed(() => [
    discountEntry,
    this.cart.value?.isVatEnable ? vatOffEntry : vatOnEntry,
    clearEntry,
  ])
  readonly presenter = new PosCartPresenter(this)

  constructor(private readonly page: Handle) {
    void this.presenter.getUpdatedInfo()
  }

  /** Keeps a copy: every screen changes the same cart, and only a new object is drawn anew. */
  onNotifyChanges(cart: PosOrderJourney) {
    this.cart.value = { ...cart }
  }

  onCustomerEventClick(customer: PosOrderCustomer | undefined) {
    void this.presenter.setCustomerData(customer)
  }

  /**
   * Without a cart yet, the missing value counts as off, and the first tap switches wholesale on.
   */
  toggleWholesale = () => {
    void this.presenter.isWholeSaleEnable(!this.cart.peek()?.isWholeSaleEnable)
  }

  /**
   * Entries are told apart by identity, so the menu must hand back these very constants. What is
   * neither discount nor clearing is one of the two VAT entries.
   */
  selectMenu = (entry: IconMenu) => {
    if (entry === discountEntry) void this.presenter.navigateToSelectDiscount()
    else if (entry === clearEntry) void this.#clear()
    else void this.presenter.isVatEnable(entry === vatOnEntry)
  }

  async #clear() {
    // Any answer but 'second', a dismissed dialog included, keeps the sale.
    if ((await DialogHelper.ask(DialogEnum.leaveSelectionConfirm)) !== 'second') return
    await this.presenter.clearAllData()
    this.page.close()
  }
}
