import { Cart } from '../features/counter/cart/cart'
import { LocalDatabase } from '../local_database/local_database'

/** Deletes the cart and the catalogue, opened or not. Sales that wait to be sent stay until they are sent. */
export function clearOwnerData(): Promise<void> {
  Cart.forget()
  return LocalDatabase.clear()
}
