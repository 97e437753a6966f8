import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../common/ui/dialogs/dialog_helper'
import { Cart } from '../cart/cart'
import type { Sale, SaleCustomer } from '../cart/sale'
import type { SaleLine } from '../cart/sale_line'
import { leaveChangedSale } from '../parts/changed_sale'
import { dropSale } from '../parts/drop_sale'
import { editOrderDiscount } from '../parts/edit_order_discount'
import { hasPayableBill } from '../parts/has_payable_bill'
import { billMenu } from '../parts/order_menus'

/** The sale in progress, as it stood after the last change that was made here. */
export class CartPageState {
  readonly sale = signal<Sale | undefined>(undefined)
  readonly menu = computed(() => [
    ...billMenu({
      isVatOn: this.sale.value?.isVatEnable,
      vatOffIcon: 'vat_not_applicable',
      editDiscount: this.editDiscount,
      setVat: isOn => this.#show(this.#cart.setVat(isOn)),
    }),
    { title: 'সব পণ্য বাদ দিন', icon: 'assets/images/cross_circle.svg', open: () => this.#clear() },
  ])
  readonly #cart = Cart.ofShownSale()

  constructor(private readonly page: Handle) {
    void this.#recount()
  }

  setCustomer = (customer: SaleCustomer | undefined) => this.#show(this.#cart.setCustomer(customer))

  toggleWholesale = () => this.#show(this.#cart.setWholesale(!this.sale.peek()?.isWholeSaleEnable))

  editLine = async (line: SaleLine) => {
    if (await openScreen('PosOrderCartItemEditView', { product: line }).result) await this.#recount()
  }

  editDiscount = async () => {
    await editOrderDiscount(this.#cart)
    await this.#recount()
  }

  goToPayment = async () => {
    if (!this.#cart.isCurrent) return leaveChangedSale(this.page)
    if (this.#cart.lineCount > 0 && hasPayableBill(this.#cart.sale)) {
      await openScreen('PosOrderPaymentView').result
      // The customer may have been changed there.
      await this.#recount()
    }
  }

  async #clear() {
    if (!(await DialogHelper.ask(DialogEnum.leaveSelectionConfirm))) return
    await dropSale(this.#cart.sale)
    this.page.close()
  }

  /** Lines may have changed on other pages, which leave the totals to this one. */
  #recount() {
    return this.#show(this.#cart.recount())
  }

  /** Shows a copy: every screen changes the same cart, and only a new object is drawn anew. */
  async #show(change: Promise<unknown>) {
    await change
    this.sale.value = { ...this.#cart.sale }
  }
}
