import { EventBusUtils } from '../../../common/events/event_bus_utils'
import { CartResetEvent } from '../../../common/events/reload_events'
import { Cart } from '../cart/cart'

/** Empties the cart, also for the list that counts what is in it. */
export async function clearSale(): Promise<void> {
  EventBusUtils.getInstance().fire(new CartResetEvent())
  await new Cart().clear()
}
