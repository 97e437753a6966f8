import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../common/ui/dialogs/dialog_helper'
import { Cart } from '../cart/cart'
import type { SaleCustomer } from '../cart/sale'
import type { SaleLine } from '../cart/sale_line'
import { leaveChangedSale } from '../parts/changed_sale'
import { discardSale } from '../parts/discard_sale'
import { editOrderDiscount } from '../parts/edit_order_discount'
import { hasPayableBill } from '../parts/has_payable_bill'
import { billMenu } from '../parts/order_menus'

/** The state of the cart page. `sale` is a copy of the current sale after its last change on this page. */
export class CartPageState {
  readonly #cart = Cart.ofShownSale()
  readonly sale = signal(this.#cart.sale)
  readonly menu = computed(() => [
    ...billMenu({
      isVatOn: this.sale.value.isVatEnable,
      vatOffIcon: 'vat_not_applicable',
      editDiscount: this.editDiscount,
      setVat: isOn => {
        this.#cart.setVat(isOn)
        this.#show()
      },
    }),
    { title: 'সব পণ্য বাদ দিন', icon: 'assets/images/cross_circle.svg', open: () => this.#clear() },
  ])

  constructor(private readonly page: Handle) {
    this.#recount()
  }

  setCustomer = (customer: SaleCustomer | undefined) => {
    this.#cart.setCustomer(customer)
    this.#show()
  }

  toggleWholesale = () => {
    this.#cart.setWholesale(!this.sale.peek().isWholeSaleEnable)
    this.#show()
  }

  editLine = async (line: SaleLine) => {
    if (await openScreen('PosOrderCartItemEditView', { product: line }).result) this.#recount()
  }

  editDiscount = async () => {
    await editOrderDiscount(this.#cart)
    this.#recount()
  }

  goToPayment = async () => {
    if (!this.#cart.isCurrent) return leaveChangedSale(this.page)
    if (this.#cart.lineCount > 0 && hasPayableBill(this.#cart.sale)) {
      await openScreen('PosOrderPaymentView').result
      // The owner may have changed the customer on the payment page.
      this.#recount()
    }
  }

  async #clear() {
    if (!(await DialogHelper.ask(DialogEnum.leaveSelectionConfirm))) return
    await discardSale(this.#cart.sale)
    this.page.close()
  }

  /** Updates the totals. Other pages that change lines leave this to the cart page. */
  #recount() {
    this.#cart.recount()
    this.#show()
  }

  /** Shows a copy of the sale: the page is only rendered again for a new object. */
  #show() {
    this.sale.value = { ...this.#cart.sale }
  }
}
