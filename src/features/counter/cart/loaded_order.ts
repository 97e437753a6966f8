import { changedOrderForm } from '../orders/order_form'
import type { Sale } from './sale'

/** Notes how a placed order stands at the back-end, before anybody edits it. */
export function rememberLoadedOrder(cart: Sale) {
  cart.loadedOrder = contentOf(cart)
}

/** Whether the cart holds another order than the back-end. What is paid makes no difference. */
export function isOrderChanged(cart: Sale): boolean {
  return cart.loadedOrder !== contentOf(cart)
}

function contentOf(cart: Sale): string {
  return `${cart.totalAmount} ${changedOrderForm(0, 'cod', cart).json}`
}
