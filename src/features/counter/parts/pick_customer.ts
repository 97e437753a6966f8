import { openScreen } from '../../../app/open_screen'
import { SaleCustomer } from '../cart/sale'

/** Asks for a contact as the customer of an order; its current one can't be chosen again. */
export async function pickCustomer(current?: SaleCustomer): Promise<SaleCustomer | undefined> {
  const contact = await openScreen('CustomerListView', { customerId: current?.id }).result
  if (!contact) return undefined
  const customer = new SaleCustomer()
  customer.id = contact.id
  customer.name = contact.name
  customer.phoneNumber = contact.phone
  customer.image = contact.image
  return customer
}
