import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { NavigationRoute } from '../../../common/events/navigation_route'
import type { IconMenu } from '../../../common/ui/buttons/icon_menu'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../common/ui/dialogs/dialog_helper'
import { Cart } from '../cart/cart'
import type { Sale, SaleCustomer } from '../cart/sale'
import type { SaleLine } from '../cart/sale_line'
import { leaveChangedSale } from '../parts/changed_sale'
import { clearSale } from '../parts/clear_sale'
import { editOrderDiscount } from '../parts/edit_order_discount'
import { hasPayableBill } from '../parts/has_payable_bill'
import { discountEntry, vatOnEntry } from '../parts/order_menus'

const vatOffEntry: IconMenu = {
  title: 'ভ্যাট প্রযোজ্য নয়',
  icon: 'assets/images/pos/vat_not_applicable.svg',
}
const clearEntry: IconMenu = { title: 'সব পণ্য বাদ দিন', icon: 'assets/images/cross_circle.svg' }

/** The sale in progress, as it stood after the last change that was made here. */
export class PosOrderCartState {
  readonly cart = signal<Sale | undefined>(undefined)
  readonly menu = computed(() => [
    discountEntry,
    this.cart.value?.isVatEnable ? vatOffEntry : vatOnEntry,
    clearEntry,
  ])
  readonly #repository = Cart.ofShownSale()

  constructor(private readonly page: Handle) {
    void this.#recount()
  }

  setCustomer = (customer: SaleCustomer | undefined) => this.#show(this.#repository.setCustomer(customer))

  toggleWholesale = () => this.#show(this.#repository.setWholesale(!this.cart.peek()?.isWholeSaleEnable))

  selectMenu = async (entry: IconMenu) => {
    if (entry === discountEntry) await this.editDiscount()
    else if (entry === clearEntry) await this.#clear()
    else await this.#show(this.#repository.setVat(entry === vatOnEntry))
  }

  editLine = async (line: SaleLine) => {
    if (await openScreen('PosOrderCartItemEditView', { product: line }).result) await this.#recount()
  }

  editDiscount = async () => {
    await editOrderDiscount(this.#repository)
    await this.#recount()
  }

  goToPayment = () => {
    if (!this.#repository.isCurrent) return leaveChangedSale(this.page)
    if (this.#repository.lineCount > 0 && hasPayableBill(this.#repository.sale)) {
      openScreen('PosOrderPaymentView')
    }
  }

  async #clear() {
    if ((await DialogHelper.ask(DialogEnum.leaveSelectionConfirm)) !== 'second') return
    NavigationRoute.posLandingHaveToUpdate = true
    await clearSale()
    this.page.close()
  }

  /** Lines may have changed on other pages, which leave the totals to this one. */
  #recount() {
    return this.#show(this.#repository.recount())
  }

  /** Shows a copy: every screen changes the same cart, and only a new object is drawn anew. */
  async #show(change: Promise<unknown>) {
    await change
    this.cart.value = { ...this.#repository.sale }
  }
}
