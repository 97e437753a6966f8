import type { Handle } from '../../app/page_stack'
import { eventBus } from '../../common/events/event_bus'
import { OrderListResetEvent } from '../../common/events/reload_events'

/**
 * Reloads the orders of a page after any order has changed: at once if the page is on top, otherwise when it
 * is on top again.
 */
export class ChangedOrders {
  #areUnread = false
  readonly #stopListening

  constructor(
    private readonly page: Handle,
    private readonly reload: () => unknown,
  ) {
    this.#stopListening = eventBus.on(OrderListResetEvent, () => {
      this.#areUnread = true
      if (this.page.isOnTop) this.#read()
    })
    page.onUncovered(() => this.#read())
  }

  static notify() {
    eventBus.fire(new OrderListResetEvent())
  }

  /** Cancels the pending reload, because the page has just reloaded its orders itself. */
  markRead() {
    this.#areUnread = false
  }

  dispose() {
    this.#stopListening()
  }

  #read() {
    if (!this.#areUnread) return
    this.#areUnread = false
    this.reload()
  }
}
