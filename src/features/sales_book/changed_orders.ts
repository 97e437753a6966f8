import type { Handle } from '../../app/page_stack'
import { eventBus } from '../../common/events/event_bus'
import { OrderListResetEvent } from '../../common/events/reload_events'

/** Has a page read its orders anew once some have changed: at once while it is on top, else when it is there again. */
export class ChangedOrders {
  #areUnread = false
  readonly #stopListening

  constructor(
    private readonly page: Handle,
    private readonly readAnew: () => unknown,
  ) {
    this.#stopListening = eventBus.on(OrderListResetEvent, () => {
      this.#areUnread = true
      if (this.page.isOnTop) this.#read()
    })
    page.onUncovered(() => this.#read())
  }

  static tell() {
    eventBus.fire(new OrderListResetEvent())
  }

  /** The page has read them by itself. */
  markRead() {
    this.#areUnread = false
  }

  dispose() {
    this.#stopListening()
  }

  #read() {
    if (!this.#areUnread) return
    this.#areUnread = false
    this.readAnew()
  }
}
