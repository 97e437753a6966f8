import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { askedText } from '../../../common/formats/search_text'
import { TypingPause } from '../../../common/ui/form/typing_pause'
import { Paged } from '../../../common/ui/paged'
import { OrderRepository } from '../../counter/orders/order_repository'
import type { OrderRow } from '../../counter/orders/order_row'
import { ChangedOrders } from '../changed_orders'

/** Finds orders of one channel; all of them as long as nothing is typed. */
export class OrderSearchState {
  readonly text = signal('')
  /** By the text that they were found with. They come in one page. */
  readonly orders: Paged<OrderRow, string>
  readonly #changedOrders
  readonly #typing = new TypingPause(() => this.#search(), 800)

  constructor(
    private readonly page: Handle,
    readonly channelId: string,
  ) {
    const ask = async (text: string) => ({
      items: await new OrderRepository().getList(channelId, { q: askedText(text) || undefined }),
    })
    this.orders = new Paged(page, ask, {
      keyOf: order => order.id,
      filter: '',
    })
    this.#changedOrders = new ChangedOrders(page, this.#search)
  }

  dispose() {
    this.#typing.end()
    this.#changedOrders.dispose()
  }

  type = (text: string) => {
    this.text.value = text
    this.#typing.begin()
  }

  /** Empties the field; an empty one ends the search. */
  clear = () => {
    if (this.text.peek() === '') return this.page.close()
    this.text.value = ''
    this.#search()
  }

  readonly #search = () => {
    this.#typing.end()
    // What another text has found is no answer to this one, also while there is no network.
    this.orders.filter.value = this.text.peek()
    void this.orders.loadAnew()
  }
}
