import { OrderPlaceApiData } from '../orders/order_place_api_data'
import type { PosOrderJourney } from './pos_order_journey'

const loadedOrders = new WeakMap<PosOrderJourney, string>()

/** Notes how a placed order stands at the back-end, before anybody edits it. */
export function rememberLoadedOrder(cart: PosOrderJourney) {
  loadedOrders.set(cart, contentOf(cart))
}

/** Whether the cart holds another order than the back-end. What is paid makes no difference. */
export function isOrderChanged(cart: PosOrderJourney): boolean {
  return loadedOrders.get(cart) !== contentOf(cart)
}

function contentOf(cart: PosOrderJourney): string {
  return `${cart.totalAmount} ${OrderPlaceApiData.prepareOrderUpdatePostData(0, 'cod', cart).json}`
}
