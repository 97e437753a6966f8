import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { nameOrNumber } from '../../../common/formats/search_text'
import { Debouncer } from '../../../common/ui/form/debouncer'
import { Paged } from '../../../common/ui/paged'
import { OrderRepository } from '../../counter/orders/order_repository'
import type { OrderRow } from '../../counter/orders/order_row'
import { ChangedOrders } from '../changed_orders'

/** The state of the search in one channel's orders. Lists all of them while the search field is empty. */
export class OrderSearchState {
  readonly text = signal('')
  /** The found orders, in a single page. The filter is the search text. */
  readonly orders: Paged<OrderRow, string>
  readonly #changedOrders
  readonly #typing = new Debouncer(() => this.#search(), 800)

  constructor(
    private readonly page: Handle,
    readonly channelId: string,
  ) {
    const ask = async (text: string) => ({
      items: await new OrderRepository().getList(channelId, { q: nameOrNumber(text) || undefined }),
    })
    this.orders = new Paged(page, ask, {
      keyOf: order => order.id,
      filter: '',
    })
    this.#changedOrders = new ChangedOrders(page, this.#search)
  }

  dispose() {
    this.#typing.cancel()
    this.#changedOrders.dispose()
  }

  type = (text: string) => {
    this.text.value = text
    this.#typing.restart()
  }

  /** Clears the search field, or closes the page if the field is already empty. */
  clear = () => {
    if (this.text.peek() === '') return this.page.close()
    this.text.value = ''
    this.#search()
  }

  readonly #search = () => {
    this.#typing.cancel()
    // `clearAndReload` hides the orders that the previous text has found. `orders.selectFilter` would show
    // them again if the request fails, for example without a network.
    this.orders.filter.value = this.text.peek()
    void this.orders.clearAndReload()
  }
}
