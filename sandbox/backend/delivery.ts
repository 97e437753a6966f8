/*
 * Handles how online orders are delivered: by the shop itself or by a courier. A shop starts with
 * its own delivery, and must register before it can choose the courier. Registration and booking
 * both check the district and thana against one table, which also supplies the lists to choose
 * from. The shop's choice and registration live in its delivery record, while a booking is stored
 * on the order through the sales book.
 */
import { type ApiRequest, textOf } from './api_request.ts'
import { notFound, refuse, refuseByCode } from './refuse.ts'
import { type Routes, withoutToken } from './routes.ts'
import { isOff, type Order, pricesOf } from './sales_book/order.ts'
import type { Orders } from './sales_book/orders.ts'
import type { Shop } from './shop.ts'

/** How the shop delivers its online orders. */
export interface DeliveryRecord {
  method: 'own_delivery' | 'paperfly'
  /** The delivery charge that the shop has set. */
  charge: number
  /** True if the shop is registered with the courier. */
  isRegistered: boolean
  /** The id of an order that was placed before the shop had entered the thana of its address. */
  orderWithoutThana: number | undefined
}

/**
 * The orders must be filled in before this is called, because the id of the order without a thana
 * is looked up once and then stays fixed.
 */
export function freshDelivery(orders: Orders): DeliveryRecord {
  // Such an order is being processed, goes by courier and has no courier request yet. The last
  // match in the list is taken, and the id is undefined if there is none.
  const isWaiting = ({ status, delivery }: Order) =>
    status === 'Processing' && delivery?.method === 'paperfly' && !delivery.requestId
  return {
    method: 'own_delivery',
    charge: 60,
    isRegistered: false,
    orderWithoutThana: orders.all.findLast(isWaiting)?.id,
  }
}

/** The phone number of another shop that is registered with the courier. */
const knownPhone = '01700000000'

/**
 * The keys are both the districts offered and the only ones accepted, spelled exactly like this. A
 * thana counts only within its own district.
 */
const thanas: Record<string, string[]> = {
  Chattogram: ['Hathazari', 'Kotwali', 'Patiya'],
  "Cox's Bazar": ['Ramu', 'Teknaf', 'Ukhia'],
  Dhaka: ['Dhanmondi', 'Gulshan', 'Mirpur', 'Savar', 'Uttara'],
  Gazipur: ['Kaliakair', 'Sreepur', 'Tongi'],
  Khulna: ['Dumuria', 'Sonadanga'],
  Rajshahi: ['Boalia', 'Paba'],
  Sylhet: ['Beanibazar', 'Jaintiapur'],
}

const listed = (names: string[]) => ({ data: names.map(name => ({ name, display_name: name })) })

const successful = { code: 200, message: 'Successful' }

export const delivery: Routes = {
  'GET pos/v1/delivery/settings': (_, { delivery: { method, charge, isRegistered } }) => ({
    ...successful,
    data: {
      delivery_vendors: [{ bn: 'পেপারফ্লাই', en: 'Paperfly', icon: null, key: 'paperfly' }],
      delivery_method: method,
      is_registered_for_delivery: Number(isRegistered),
      delivery_charge: charge,
      products_without_weight: 0,
    },
  }),

  'POST pos/v1/delivery/select-method': (call, { delivery }) => {
    const name = textOf(call, 'vendor_name')
    if (name !== 'own_delivery' && name !== 'paperfly') refuse('The selected vendor name is invalid.')
    // Own delivery can be chosen at any time, so a registered shop can switch back and forth
    // without registering again.
    if (name === 'paperfly' && !delivery.isRegistered) {
      refuseByCode('কুরিয়ারের সাথে আগে রেজিস্ট্রেশন করুন।')
    }
    delivery.method = name
    return successful
  },

  'GET pos/v1/delivery/registration-info': (_, { webstore }) => ({
    ...successful,
    info: {
      mobile_banking_providers: ['bkash', 'nagad', 'rocket'],
      payment_method_for_bank: ['beftn'],
      merchant_name: webstore.name,
      contact_name: 'রহিমা আক্তার',
      contact_number: '+8801711000500',
      email: null,
      business_type: 'মুদি দোকান',
      address: 'দোকান ১২, মিরপুর ১০, ঢাকা',
      website_url: webstore.url,
    },
  }),

  'POST pos/v1/delivery/register': (call, { delivery }) => {
    const isBank = textOf(call, 'account_type') === 'bank'
    requireFields(call, ['name', 'business_type', 'address', 'mobile', 'account_type', 'payment_method'])
    // A bank account needs the name of the bank and the branch as well. Other account types, such
    // as a mobile wallet, do without them.
    requireFields(call, ['account_name', 'account_number', ...(isBank ? ['bank_name', 'branch_name'] : [])])
    demandArea(textOf(call, 'district'), textOf(call, 'thana'))
    // This failure is returned, not thrown, and has no code field, so a caller must look at
    // error_messages. It comes before the flag is set, so the shop stays unregistered.
    if (textOf(call, 'mobile') === knownPhone) {
      return { message: 'Failed', error_messages: { contact_number: 'The contact number is taken.' } }
    }
    // Only this flag is kept from the form. The chosen method doesn't change, so the courier must
    // still be selected afterwards.
    delivery.isRegistered = true
    return successful
  },

  'GET pos/v1/delivery/district': withoutToken(() => ({
    ...successful,
    districts: listed(Object.keys(thanas)),
  })),

  'GET pos/v1/delivery/upzillas/:district/district': withoutToken(({ params }) => ({
    ...successful,
    upzillas: listed(thanas[params.district!] ?? notFound('District')),
  })),

  'GET pos/v1/delivery/paperfly-delivery-charge': withoutToken(() => ({
    ...successful,
    data: {
      inside_city: { minimum: 60, kg_wise: '12.5' },
      outside_city: { minimum: 110, kg_wise: 25 },
      note: 'ক্যাশ কালেকশনের উপর ১% চার্জ প্রযোজ্য।',
      terms_and_condition_link: 'https://courier.example/terms',
    },
  })),

  'GET pos/v1/orders/:id/delivery-information': (call, shop) => ({
    ...successful,
    order_information: deliveryInformation(shop.orders.find(Number(call.params.id)), shop),
  }),

  'POST pos/v1/delivery/orders': (call, { orders }) => {
    const order = orders.find(Number(textOf(call, 'pos_order_id')))
    requireFields(call, [
      'logistic_partner_id',
      'partner_name',
      'partner_phone',
      'pickup_address',
      'customer_name',
    ])
    // A second booking would replace the request id of the first, so an order that has one is
    // turned away. An order that is off gets the same message.
    if (order.delivery?.requestId || isOff(order)) refuseByCode('এই অর্ডারের জন্য কুরিয়ার আগেই বুক করা হয়েছে।')
    // The pickup thana isn't in the list of required fields above because its absence has its own
    // message for the owner. Without this line, the area check below would answer with the general
    // text instead.
    if (!textOf(call, 'pickup_thana')) refuseByCode('পিকাপ থানা দেওয়া হয়নি।')
    demandArea(textOf(call, 'pickup_district'), textOf(call, 'pickup_thana'))
    // The request id is built from the order id: order 42 gets 880126-42. Once it is stored, the
    // check above stops another booking.
    orders.bookCourier(order.id, `880126-${order.id}`)
    return successful
  },
}

/**
 * One order is given a null pickup thana, so whoever books it must ask for the thana first. The
 * others get Mirpur, which the area check accepts for Dhaka. An order without a known customer
 * still gets a reply, with null for name, number and address.
 */
function deliveryInformation(order: Order, { webstore, customers, delivery }: Shop) {
  const customer = customers.find(({ id }) => id === order.customerId)
  return {
    partner_pickup_information: {
      merchant_name: webstore.name,
      contact_person: 'রহিমা আক্তার',
      mobile: '01711000500',
      email: null,
      business_type: 'মুদি দোকান',
      address: {
        full_address: 'দোকান ১২, মিরপুর ১০, ঢাকা',
        thana: order.id === delivery.orderWithoutThana ? null : 'Mirpur',
        zilla: 'Dhaka',
      },
      weight: 1.5,
      delivery_charge: order.delivery?.charge ?? null,
    },
    'customer-delivery_information': {
      name: customer?.name ?? null,
      number: customer?.phone ?? null,
      address: { full_address: customer?.address ?? null, thana: 'Uttara', zilla: 'Dhaka' },
      payment_method: 'Cash on delivery',
      cod_amount: pricesOf(order).due,
    },
  }
}

/**
 * Stops at the first missing field, so the reply names one field even if several are missing.
 * Empty text counts as missing.
 */
function requireFields(call: ApiRequest, names: string[]) {
  for (const name of names) if (!textOf(call, name)) refuse(`The ${name} field is required.`)
}

function demandArea(district = '', thana = '') {
  // Dhaka with Mirpur passes, but Dhaka with Tongi is refused, as Tongi is listed under Gazipur.
  // Missing values become '' and fail too. An unknown district gives the same message as an
  // unknown thana.
  if (!thanas[district]?.includes(thana)) refuse('The selected thana is invalid.')
}
