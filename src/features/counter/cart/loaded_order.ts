import { changedOrderForm } from '../orders/order_form'
import type { Sale } from './sale'

const loadedOrders = new WeakMap<Sale, string>()

/** Notes how a placed order stands at the back-end, before anybody edits it. */
export function rememberLoadedOrder(cart: Sale) {
  loadedOrders.set(cart, contentOf(cart))
}

/** Whether the cart holds another order than the back-end. What is paid makes no difference. */
export function isOrderChanged(cart: Sale): boolean {
  return loadedOrders.get(cart) !== contentOf(cart)
}

function contentOf(cart: Sale): string {
  return `${cart.totalAmount} ${changedOrderForm(0, 'cod', cart).json}`
}
