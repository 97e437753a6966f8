import { eventBus } from '../../../common/events/event_bus'
import { CartResetEvent } from '../../../common/events/reload_events'
import { Cart } from '../cart/cart'
import type { Sale } from '../cart/sale'

/**
 * Ends a sale that was paid or dropped. The product list then resets its counts and reloads. Resolves after the
 * event's listeners have run: a page that the caller shows next would otherwise load twice.
 */
export async function endSale(sale: Sale): Promise<void> {
  eventBus.fire(new CartResetEvent())
  new Cart(sale).end()
}
