import { pos } from '../../../common/api/addresses'
import { throwNoData } from '../../../common/api/api_failure'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'

/** A contact of the shop: a customer, a supplier or both. */
export type Contact = ReturnType<typeof readContact>

export async function getContacts(): Promise<Contact[]> {
  return new JsonFields(await PosClient.get(pos`customers`)).list('customers', readContact) ?? throwNoData()
}

const readContact = (contact: JsonFields) => ({
  id: contact.text('id'),
  name: contact.text('name') ?? '',
  /** "1" if the contact is a supplier. */
  is_supplier: contact.scalar('is_supplier') ?? '',
  image: contact.text('image'),
  phone: contact.text('phone') ?? '',
})
