import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { Paged } from '../../../common/ui/paged'
import { tellFailure } from '../../../common/ui/toasts/toast_utils'
import { OrderRepository } from '../../counter/orders/order_repository'
import type { OrderRow } from '../../counter/orders/order_row'
import { ChangedOrders } from '../changed_orders'

/** A pause in the typing that lets the search begin. */
const pause = 800

/** Finds orders of one channel; all of them as long as nothing is typed. */
export class OrderSearchState {
  readonly text = signal('')
  /** By the text that they were found with. They come in one page. */
  readonly orders: Paged<OrderRow, string>
  readonly #changedOrders
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(
    private readonly page: Handle,
    readonly channelId: string,
  ) {
    const ask = async (text: string) => ({
      items: await new OrderRepository().getList(channelId, { q: text || undefined }),
    })
    this.orders = new Paged(page, ask, {
      keyOf: order => order.id,
      filter: '',
      onFailure: error => {
        tellFailure(error)
        return { items: [] }
      },
    })
    this.#changedOrders = new ChangedOrders(page, this.#search)
  }

  dispose() {
    clearTimeout(this.#timer)
    this.#changedOrders.dispose()
  }

  type = (text: string) => {
    this.text.value = text
    clearTimeout(this.#timer)
    this.#timer = setTimeout(this.#search, pause)
  }

  /** Empties the field; an empty one ends the search. */
  clear = () => {
    if (this.text.peek() === '') return this.page.close()
    this.text.value = ''
    this.#search()
  }

  readonly #search = () => {
    clearTimeout(this.#timer)
    // What another text has found is no answer to this one, also while there is no network.
    this.orders.filter.value = this.text.peek()
    void this.orders.loadAnew()
  }
}
