/*
 * Copies a contact's fields into a new order customer, where phone becomes phoneNumber; assigning
 * to them later leaves the contact as it was.
 */
import type { CustomerListData } from '../../data_layer/order_journey/customer_list_data'
import { PosOrderCustomer } from '../../data_layer/order_journey/pos_order_journey'

/** A contact as the customer of an order. */
export function getCustomerInfo({ id, name, phone, image }: CustomerListData): PosOrderCustomer {
  const customer = new PosOrderCustomer()
  customer.id = id
  customer.name = name
  customer.phoneNumber = phone
  customer.image = image
  return customer
}
