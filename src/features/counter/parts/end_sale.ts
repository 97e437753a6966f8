import { eventBus } from '../../../common/events/event_bus'
import { CartResetEvent } from '../../../common/events/reload_events'
import { Cart } from '../cart/cart'
import type { Sale } from '../cart/sale'

/**
 * Ends a sale that was paid or dropped. The product list then resets its counts and reloads. This is
 * `async` only so that an `await` lets the listeners of events run first: a page that the caller then shows
 * loads only once.
 */
export async function endSale(sale: Sale): Promise<void> {
  eventBus.fire(new CartResetEvent())
  new Cart(sale).end()
}
