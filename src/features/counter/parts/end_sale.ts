import { eventBus } from '../../../common/events/event_bus'
import { CartResetEvent } from '../../../common/events/reload_events'
import { Cart } from '../cart/cart'
import type { Sale } from '../cart/sale'

/** The sale is paid or dropped. The list that counts what is in the cart hears of it too. */
export async function endSale(sale: Sale): Promise<void> {
  eventBus.fire(new CartResetEvent())
  await new Cart(sale).end()
}
