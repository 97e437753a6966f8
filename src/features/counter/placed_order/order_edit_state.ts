import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { toasts } from '../../../common/ui/toasts/toasts'
import { Cart } from '../cart/cart'
import { isOrderChanged } from '../cart/loaded_order'
import type { SaleLine } from '../cart/sale_line'
import { dueOf } from '../cart/totals'
import { askIfChanged } from '../parts/ask_if_changed'
import { leaveChangedSale } from '../parts/changed_sale'
import { editOrderDiscount } from '../parts/edit_order_discount'
import { billMenu } from '../parts/order_menus'
import { OrderPlacement } from '../payment/order_placement'

/** The state of the page that edits a placed order. Changes are sent only when the owner settles the bill. */
export class OrderEditState {
  readonly #cart = Cart.ofShownSale()
  readonly sale = signal(this.#cart.sale)
  readonly menu = computed(() =>
    billMenu({
      isVatOn: this.sale.value.isVatEnable,
      vatOffIcon: 'vat_applicable',
      editDiscount: this.editDiscount,
      setVat: this.#setVat,
    }),
  )
  /** True if the order discount exceeds the bill. A warning then replaces the payment button. */
  readonly hasDiscountWarning = computed(() => (this.sale.value.totalAmount ?? 0) < 0)
  readonly #placement: OrderPlacement

  constructor(private readonly page: Handle) {
    this.#placement = new OrderPlacement(page, this.#cart)
    this.#recount()
    askIfChanged(page, () => {
      const { sale } = this.#cart
      // The back-end already has the changes that were sent with a payment, even if the payment then failed.
      return isOrderChanged(sale) && [sale.products, sale.discount, sale.isVatEnable]
    })
  }

  editDiscount = async () => {
    await editOrderDiscount(this.#cart)
    this.#recount()
  }

  editLine = async (product: SaleLine) => {
    if (await openScreen('PosOrderUpdateCartItemEditView', { product }).result) this.#recount()
  }

  addProducts = async () => {
    const given = { isOrderUpdate: true, isQuickSellFirst: true }
    await openScreen('PosLandingView', given).result
    this.#recount()
  }

  refuseDeliveryCharge = () => toasts.showWarning('Coming Soon')

  /** Opens the payment page or, if the customer has paid too much, sends the order with a refund. */
  settleBill = async () => {
    if (!this.#cart.isCurrent) return leaveChangedSale(this.page, 'PosOrderDetails')
    if (this.#cart.lineCount === 0) {
      return toasts.showError('অর্ডারে অন্তত একটি পণ্য থাকতে হবে।')
    }
    const amount = dueOf(this.#cart.sale)
    if (amount < 0) await this.#placement.placePosOrder({ amount, method: 'cod' })
    else openScreen('PosOrderPaymentView')
  }

  readonly #setVat = (isOn: boolean) => {
    this.#cart.setVat(isOn)
    this.#recount()
  }

  /** Updates the totals and shows a copy of the sale: the page is only rendered again for a new object. */
  #recount() {
    this.#cart.recount()
    this.sale.value = { ...this.#cart.sale }
  }
}
