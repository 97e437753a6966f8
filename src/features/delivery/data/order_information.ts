import { JsonFields } from '../../../common/api/json_fields'

export type OrderInformation = ReturnType<typeof readOrderInformation>

const nothing = new JsonFields({})

/**
 * Reads where the courier picks up an order and where it is delivered. If the reply lacks a part, all fields
 * of that part are undefined.
 */
export const readOrderInformation = (order: JsonFields) => ({
  pickup: order.object('partner_pickup_information', readPickup) ?? readPickup(nothing),
  /** Not a mistake: the back-end writes this key with a hyphen. */
  customer: order.object('customer-delivery_information', readCustomer) ?? readCustomer(nothing),
})

const readPickup = (pickup: JsonFields) => ({
  merchant_name: pickup.text('merchant_name'),
  mobile: pickup.text('mobile'),
  weight: pickup.amount('weight'),
  delivery_charge: pickup.amount('delivery_charge'),
  ...(pickup.object('address', readAddress) ?? readAddress(nothing)),
})

const readCustomer = (customer: JsonFields) => ({
  name: customer.text('name'),
  number: customer.text('number'),
  payment_method: customer.text('payment_method'),
  /** The amount that the courier collects from the customer. */
  cod_amount: customer.amount('cod_amount'),
  ...(customer.object('address', readAddress) ?? readAddress(nothing)),
})

const readAddress = (address: JsonFields) => ({
  full_address: address.text('full_address'),
  thana: address.text('thana'),
  /** The district. */
  zilla: address.text('zilla'),
})

/** Returns the fields of the request that books the courier. */
export const bookingFields = (orderId: number, { pickup, customer }: OrderInformation) => ({
  logistic_partner_id: 1,
  weight: pickup.weight,
  cod_amount: customer.cod_amount,
  partner_name: pickup.merchant_name,
  partner_phone: pickup.mobile,
  pickup_address: pickup.full_address,
  pickup_thana: pickup.thana,
  pickup_district: pickup.zilla,
  customer_name: customer.name,
  customer_phone: customer.number,
  delivery_address: customer.full_address,
  delivery_thana: customer.thana,
  delivery_district: customer.zilla,
  pos_order_id: orderId,
})
