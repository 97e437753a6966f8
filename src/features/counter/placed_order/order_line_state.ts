import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../common/ui/dialogs/dialog_helper'
import { Loaded } from '../../../common/ui/loaded'
import { toasts } from '../../../common/ui/toasts/toasts'
import { Cart } from '../cart/cart'
import type { SaleLine } from '../cart/sale_line'
import { getSku, type Sku } from '../cart/sku'
import { lineOfSku, priceOfSku } from '../cart/sku_line'
import { askIfChanged } from '../parts/ask_if_changed'
import { EditedLine } from './edited_line'

const { showError, showWarning } = toasts

const quantityIsFixed = 'মূল্য পরিবর্তন এর কারণে পরিমাণ বৃদ্ধি করা যাবে না।'

/**
 * The state of the page that edits a line of a placed order. If the product's price has changed, the ordered
 * units keep their price, and additional units become a second line.
 */
export class OrderLineState {
  readonly lines = signal<readonly EditedLine[]>([])
  readonly isSaveEnabled = signal(true)
  /** The product's current data. Null for a quick sale, which has no product. */
  readonly sku: Loaded<Sku | null>
  readonly #cart = Cart.ofShownSale()

  constructor(
    private readonly page: Handle<'Refresh'>,
    product: SaleLine,
  ) {
    this.lines.value = [new EditedLine(product)]
    this.sku = new Loaded(page, () => this.#checkSku(product))
    askIfChanged(page, () => this.lines.peek().map(({ typed }) => typed))
  }

  plus = async (edited: EditedLine) => {
    if (!edited.isFull.peek()) return edited.count(1)
    if (this.lines.peek().length > 1) return showWarning(quantityIsFixed)
    if (await DialogHelper.ask(DialogEnum.priceChangedConfirm)) this.#addNewPriceLine()
  }

  minus = (edited: EditedLine) => edited.count(-1)

  changeQuantity = (edited: EditedLine, text: string) => {
    if (!edited.typeQuantity(text)) showWarning(quantityIsFixed)
  }

  changePrice = (edited: EditedLine, text: string) => {
    edited.price.value = text
    this.#checkDiscount(edited, edited.discount.peek())
  }

  changeDiscount = (edited: EditedLine, text: string) => {
    edited.discount.value = text
    this.#checkDiscount(edited, edited.price.peek())
  }

  remove = async (edited: EditedLine) => {
    if (!(await DialogHelper.ask(DialogEnum.leaveFormConfirm))) return
    if (edited !== this.lines.peek()[0]) {
      this.lines.value = this.lines.peek().filter(other => other !== edited)
      return
    }
    this.#cart.removeLine(edited.line)
    this.page.close('Refresh')
  }

  /** Saves the lines and closes the page. The order's page updates the totals. */
  save = () => {
    if (!this.isSaveEnabled.peek()) return
    const lines = this.lines.peek()
    if (lines.some(({ unitPrice }) => unitPrice.peek() < 0)) {
      return showError('Discount is more than product price.')
    }
    const [ordered, ...added] = lines.map(({ changed }) => changed)
    if (isSold(ordered!)) this.#cart.replaceLine(ordered!)
    else this.#cart.removeLine(ordered!)
    // The back-end refuses an order if a line has a quantity of 0.
    for (const line of added.filter(isSold)) this.#cart.addLine(line)
    this.page.close('Refresh')
  }

  async #checkSku(product: SaleLine): Promise<Sku | null> {
    const { skuId, isFromQuickSell, originalPrice, discountAmount, quantity } = product
    if (skuId === undefined || isFromQuickSell) return null
    const sku = await getSku(skuId)
    if (sku.is_deleted === 1) {
      showError("Item is deleted you can't update")
      this.page.close('Refresh')
    }
    const now = priceOfSku(sku)
    // A product without a price gets one at each sale, so the next unit costs what the ordered ones did.
    if (
      now.originalPrice &&
      (hasPriceChanged(originalPrice, now.originalPrice) ||
        hasPriceChanged(discountAmount, now.discountAmount))
    ) {
      const ordered = this.#cart.sale.loadedOrder?.quantityOf(product) ?? quantity
      this.lines.value = [new EditedLine(product, ordered)]
    }
    return sku
  }

  #addNewPriceLine() {
    const sku = this.sku.value.peek()
    if (!sku) return
    const line = new EditedLine(lineOfSku(sku, this.#freeOrderSkuId(sku)))
    this.lines.value = [...this.lines.peek(), line]
  }

  /** Returns a temporary id, which distinguishes lines of the same SKU until the back-end assigns ids. */
  #freeOrderSkuId({ id }: Sku): string {
    const taken = this.#cart.sale.products?.filter(({ skuId }) => skuId === String(id)) ?? []
    let number = 0
    while (taken.some(({ orderSkuId }) => orderSkuId === `custom_${number}`)) number += 1
    return `custom_${number}`
  }

  /** Allows saving if the price covers the discount, or if `other`, the field not being edited, is empty. */
  #checkDiscount({ unitPrice }: EditedLine, other: string) {
    this.isSaveEnabled.value = other === '' || unitPrice.peek() >= 0
    if (!this.isSaveEnabled.peek()) showWarning('একক প্রতি মূল্য থেকে ডিস্কাউন্ট বেশি হতে পারবে না। ')
  }
}

const isSold = ({ quantity = 0 }: SaleLine) => quantity > 0

/** Returns true if the amounts differ in whole taka. A change of paisa doesn't count. */
function hasPriceChanged(ordered = 0, now = 0): boolean {
  return Math.trunc(ordered) !== Math.trunc(now)
}
