import { signal } from '@preact/signals'
import { countBn, readNumber } from '../../../../common/formats/amounts'
import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import { toasts } from '../../../../common/ui/toasts/toasts'
import type { CartFlights } from '../cart_flights'
import type { CounterSale } from '../counter_sale'
import { amountWith, type QuickSellButton } from './quick_sell_button'

/** The state of the quick-sell pad. From the first key press, the typed amount is a line of the cart. */
export class QuickSellState {
  readonly amount = signal('')
  readonly itemName = signal('')
  /** The `skuId` of the typed amount's line. Undefined until the first key press. */
  #skuId: string | undefined
  /** The number of typed amounts, used in their default names. */
  #itemCounter = 0

  constructor(
    private readonly sale: CounterSale,
    private readonly flights: CartFlights,
  ) {
    void CommonEventUtil.logEvent('view_quick_sell', 'pos_landing', 'home_page')
  }

  press = (button: QuickSellButton, key: HTMLElement) => {
    if (button.title === '+') this.#closeLine(key)
    else this.#type(button)
  }

  clear = () => {
    if (this.amount.peek() !== '') {
      this.sale.removeQuickSellItem(this.#skuId)
      this.#itemCounter -= 1
    }
    this.#startLine()
  }

  /** Names the typed amount. Returns false if no amount has been typed yet. */
  rename = (name: string): boolean => {
    if (this.amount.peek() === '') {
      toasts.showWarning('পণ্যের মূল্য দিয়ে পণ্যের নাম যোগ করুন ')
      return false
    }
    this.itemName.value = name
    this.sale.nameQuickSellItem(name, this.#skuId)
    return true
  }

  #type(button: QuickSellButton) {
    const amount = amountWith(button, this.amount.peek())
    if (amount === undefined) return
    this.amount.value = amount
    if (this.#skuId === undefined) this.#itemCounter += 1
    const number = countBn(this.#itemCounter)
    const name = this.itemName.peek() || `আইটেম ${number}`
    const price = readNumber(this.amount.peek()) ?? 0
    this.#skuId = this.sale.addQuickSellItem(name, price, this.#skuId)
  }

  #closeLine(key: HTMLElement) {
    if (this.amount.peek() === '') return
    void this.flights.flyCard(key)
    this.#startLine()
  }

  #startLine() {
    this.#skuId = undefined
    this.amount.value = ''
    this.itemName.value = ''
  }
}
