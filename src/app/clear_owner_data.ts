import { Cart } from '../features/counter/cart/cart'
import { LocalDatabase } from '../local_database/local_database'

/** Deletes the cart and the catalogue. Waiting sales are kept until they are sent. */
export function clearOwnerData(): Promise<void> {
  Cart.forget()
  return LocalDatabase.clear()
}
