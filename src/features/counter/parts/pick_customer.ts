import { openScreen } from '../../../app/open_screen'
import { SaleCustomer } from '../cart/sale'

/** Lets the owner choose a contact as the customer. The current customer can't be chosen again. */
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
