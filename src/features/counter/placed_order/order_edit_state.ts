import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { toasts } from '../../../common/ui/toasts/toasts'
import { Cart } from '../cart/cart'
import { isOrderChanged } from '../cart/loaded_order'
import type { Sale } from '../cart/sale'
import type { SaleLine } from '../cart/sale_line'
import { dueOf, orderDiscountOf } from '../cart/totals'
import { askIfChanged } from '../parts/ask_if_changed'
import { leaveChangedSale } from '../parts/changed_sale'
import { editOrderDiscount } from '../parts/edit_order_discount'
import { billMenu } from '../parts/order_menus'
import { OrderPlacement } from '../payment/order_placement'

/** A placed order while it is edited. Nothing of it is sent before the bill is settled. */
export class OrderEditState {
  readonly sale = signal<Sale | undefined>(undefined)
  readonly menu = computed(() =>
    billMenu({
      isVatOn: this.sale.value?.isVatEnable,
      vatOffIcon: 'vat_applicable',
      editDiscount: this.editDiscount,
      setVat: this.#setVat,
    }),
  )
  /** The owner has to lower the discount first. */
  readonly hasDiscountWarning = computed(() => {
    const sale = this.sale.value
    return sale !== undefined && orderDiscountOf(sale).gt(sale.totalAmount ?? 0)
  })
  readonly #cart = Cart.ofShownSale()
  readonly #placement

  constructor(private readonly page: Handle) {
    this.#placement = new OrderPlacement(page, this.#cart)
    void this.#recount()
    askIfChanged(page, () => {
      const { sale } = this.#cart
      // Nothing is lost of what a payment has sent, even if that failed later.
      return isOrderChanged(sale) && [sale.products, sale.discount, sale.isVatEnable]
    })
  }

  editDiscount = async () => {
    await editOrderDiscount(this.#cart)
    await this.#recount()
  }

  editLine = async (product: SaleLine) => {
    if (await openScreen('PosOrderUpdateCartItemEditView', { product }).result) await this.#recount()
  }

  addProducts = async () => {
    const given = { isOrderUpdate: true, isQuickSellFirst: true }
    await openScreen('PosLandingView', given).result
    await this.#recount()
  }

  refuseDeliveryCharge = () => toasts.showWarning('Coming Soon')

  /** Leads on to the payment, or gives back what the customer has paid too much. */
  settleBill = async () => {
    if (!this.#cart.isCurrent) return leaveChangedSale(this.page, 'PosOrderDetails')
    if (this.#cart.lineCount === 0) {
      return toasts.showError('অর্ডারে অন্তত একটি পণ্য থাকতে হবে।')
    }
    const amount = dueOf(this.#cart.sale)
    if (amount < 0) await this.#placement.placePosOrder({ amount, method: 'cod' })
    else openScreen('PosOrderPaymentView')
  }

  readonly #setVat = async (isOn: boolean) => {
    await this.#cart.setVat(isOn)
    await this.#recount()
  }

  /** Shows a copy: every screen changes the same cart, and only a new object is drawn anew. */
  async #recount() {
    await this.#cart.recount()
    this.sale.value = { ...this.#cart.sale }
  }
}
