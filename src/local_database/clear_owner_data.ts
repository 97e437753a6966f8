import { allOrFirstFailure } from '../common/host/preferences/all_or_first_failure'
import { Cart } from '../features/counter/cart/cart'
import { LocalDatabase } from './local_database'
import { stockValues } from './stock_values'

/** Deletes the cart and the catalogue, opened or not. Sales that wait to be sent stay until they are sent. */
export async function clearOwnerData(): Promise<void> {
  Cart.forget()
  await allOrFirstFailure([LocalDatabase.deleteFullTableAsync(), stockValues.clear()])
}
