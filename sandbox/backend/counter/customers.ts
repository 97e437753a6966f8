/*
 * Keeps the shop's contacts as a plain array that callers own and pass in. The starting contacts
 * are built from a short table, later ones are appended to the same array, and lookups go through
 * it by id. The route lists the contacts with the partner id of the shop and without their
 * addresses.
 */
import { tileAddress } from '../pictures.ts'
import { refuse } from '../refuse.ts'
import type { Routes } from '../routes.ts'

/** A person or company that the shop sells to, buys from, or both. */
export interface Customer {
  id: string
  name: string
  phone: string | null
  image: string | null
  email: string | null
  address: string | null
  isSupplier: boolean
}

/**
 * The phone numbers differ on purpose in form: some have the country code, some start with 0, and
 * one is null. Code that compares or shows numbers must cope with all three.
 */
const people: [id: string, name: string, phone: string | null, isSupplier?: true][] = [
  ['501', 'রহিমা বেগম', '+8801711000501'],
  ['502', 'Karim Traders', '+8801811000502', true],
  ['503', 'আব্দুল করিম', '01911000503'],
  ['504', 'Nusrat Jahan', '+8801611000504'],
  ['505', 'মোল্লা স্টোর', '01511000505', true],
  ['506', 'শফিক ভাই', null],
  ['507', 'Shirin Akter', '01711000507'],
]

/**
 * Each call builds new objects, so changing a contact in one list leaves the others alone.
 * Contacts at even positions get a picture and those at odd positions an email address, so neither
 * field can be relied on.
 */
export function firstCustomers(): Customer[] {
  return people.map(([id, name, phone, isSupplier = false], index) => ({
    id,
    name,
    phone,
    image: index % 2 === 0 ? tileAddress(name, 200, 200, 'person') : null,
    email: index % 2 === 1 ? `customer${id}@shop.example` : null,
    address: `বাসা ${index + 3}, সড়ক ${index + 7}, মিরপুর, ঢাকা`,
    isSupplier,
  }))
}

/** Adds a contact, as the owner does on a screen of the host. */
export function addCustomer(customers: Customer[], { name, phone }: Pick<Customer, 'name' | 'phone'>) {
  // The seven starting contacts have the ids 501 to 507, so the next is 501 + 7 = 508. Ids stay
  // unique only as long as no contact is taken out of the list.
  const id = String(501 + customers.length)
  const customer = { id, name, phone, image: null, email: null, address: null, isSupplier: false }
  customers.push(customer)
  return customer
}

export function findCustomer(customers: readonly Customer[], id: string): Customer {
  return customers.find(customer => customer.id === id) ?? refuse('The selected customer id is invalid.')
}

export const customerRoutes: Routes = {
  'GET pos/v1/customers': (_, { customers, partnerId }) => ({
    code: 200,
    message: 'Successful',
    customers: customers.map(({ id, name, phone, image, email, isSupplier }) => ({
      id,
      partner_id: partnerId,
      name,
      is_supplier: Number(isSupplier),
      note: null,
      email,
      dob: null,
      image,
      phone,
    })),
  }),
}
