import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import type { IconMenu } from '../../../common/ui/buttons/icon_menu'
import { ToastUtils } from '../../../common/ui/toasts/toast_utils'
import { Cart } from '../cart/cart'
import type { Sale } from '../cart/sale'
import type { SaleLine } from '../cart/sale_line'
import { orderDiscountOf } from '../cart/totals'
import { leaveChangedSale } from '../parts/changed_sale'
import { dueOf } from '../parts/due_of'
import { editOrderDiscount } from '../parts/edit_order_discount'
import { discountEntry, vatOnEntry } from '../parts/order_menus'
import { OrderPlacement } from '../payment/order_placement'

const vatOffEntry: IconMenu = { title: 'ভ্যাট প্রযোজ্য নয়', icon: 'assets/images/pos/vat_applicable.svg' }

/** A placed order while it is edited. Nothing of it is sent before the bill is settled. */
export class PosOrderUpdateCartState {
  readonly cart = signal<Sale | undefined>(undefined)
  readonly menu = computed(() => [discountEntry, this.cart.value?.isVatEnable ? vatOffEntry : vatOnEntry])
  /** The owner has to lower the discount first. */
  readonly hasDiscountWarning = computed(() => {
    const cart = this.cart.value
    return cart !== undefined && orderDiscountOf(cart).gt(cart.totalAmount ?? 0)
  })
  readonly #repository = Cart.ofShownSale()
  readonly #placement

  constructor(private readonly page: Handle) {
    this.#placement = new OrderPlacement(page, this.#repository)
    void this.#recount()
  }

  selectMenu = async (entry: IconMenu) => {
    if (entry === discountEntry) return this.editDiscount()
    await this.#repository.setVat(entry === vatOnEntry)
    await this.#recount()
  }

  editDiscount = async () => {
    await editOrderDiscount(this.#repository)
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

  refuseDeliveryCharge = () => ToastUtils.instance.showWarning('Coming Soon')

  /** Leads on to the payment, or gives back what the customer has paid too much. */
  settleBill = async () => {
    if (!this.#repository.isCurrent) return leaveChangedSale(this.page, 'PosOrderDetails')
    const amount = dueOf(this.#repository.sale)
    if (amount < 0) await this.#placement.placePosOrder({ amount, method: 'cod' })
    else openScreen('PosOrderPaymentView')
  }

  /** Shows a copy: every screen changes the same cart, and only a new object is drawn anew. */
  async #recount() {
    await this.#repository.recount()
    this.cart.value = { ...this.#repository.sale }
  }
}
