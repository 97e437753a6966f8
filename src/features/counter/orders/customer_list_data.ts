import type { JsonFields } from '../../../common/api/json_fields'

/** One contact of the shop: a customer, a supplier or both. */
export type CustomerListData = ReturnType<typeof readCustomerListData>

export const readCustomerListData = (customer: JsonFields) => ({
  id: customer.text('id'),
  name: customer.text('name') ?? '',
  /** "1" marks a supplier. */
  is_supplier: customer.scalar('is_supplier') ?? '',
  image: customer.text('image'),
  phone: customer.text('phone') ?? '',
})
