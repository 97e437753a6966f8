import { fileOf, textOf } from '../api_request.ts'
import { storePicture, tileAddress } from '../pictures.ts'
import { refuse, refuseByCode } from '../refuse.ts'
import type { Routes } from '../routes.ts'
import type { Shop } from '../shop.ts'

/** The shop's online store. The name and the address are also those of the shop itself. */
export interface WebstoreRecord {
  name: string
  address: string
  url: string
  sub_domain: string
  own_domain: string | null
  is_webstore_published: 0 | 1
  is_webstore_sms_active: 0 | 1
  logo: string | null
  wallet: number
}

/** Returns an unpublished store: with a published one, the counter doesn't sell without a network. */
export function freshWebstore(): WebstoreRecord {
  return {
    name: 'রহিমা স্টোর',
    address: 'বাড়ি ১২, রোড ৫, মিরপুর ১০, ঢাকা',
    url: 'https://shop.example',
    sub_domain: 'rahima-store',
    own_domain: null,
    is_webstore_published: 0,
    is_webstore_sms_active: 1,
    logo: tileAddress('R'),
    wallet: 250.5,
  }
}

/** Subdomains of other stores. */
const takenSubDomains = ['karim-store', 'salma-fashion']

const successful = { code: 200, message: 'Successful' }

export const webstoreSettings: Routes = {
  'GET pos/v1/webstore-settings': (_, shop) => ({
    message: 'Successful',
    webstore_settings: {
      ...shop.webstore,
      has_webstore: 1,
      delivery_charge: shop.delivery.charge,
      single_sms_cost: '0.30',
      ...productCounts(shop),
      banner: shop.banners.find(banner => banner.is_published === 1),
    },
  }),

  /** Changes only the settings that are sent. The reply contains a code only when it is a refusal. */
  'POST pos/v1/webstore-settings': (call, { webstore, delivery }) => {
    const isPublished = textOf(call, 'is_webstore_published') ?? String(webstore.is_webstore_published)
    if (isPublished !== '0' && isPublished !== '1') refuse('The is webstore published field must be 0 or 1.')
    const name = (textOf(call, 'name') ?? webstore.name).trim()
    if (!name) refuseByCode('The name field is required.')
    const subDomain = textOf(call, 'sub_domain') ?? webstore.sub_domain
    if (!/^[a-z\d-]+$/.test(subDomain)) refuseByCode('The sub domain format is invalid.')
    if (takenSubDomains.includes(subDomain)) refuseByCode('The sub domain has already been taken.')
    const charge = textOf(call, 'delivery_charge') ?? String(delivery.charge)
    if (!/^\d+$/.test(charge)) refuse('The delivery charge must be an integer.')
    if (Number(charge) > 1000) refuseByCode('ডেলিভারি চার্জ ১,০০০ টাকার বেশি হতে পারে না।')
    webstore.is_webstore_published = isPublished === '1' ? 1 : 0
    webstore.name = name
    webstore.sub_domain = subDomain
    delivery.charge = Number(charge)
    return { message: 'Successful' }
  },

  'POST pos/v1/address': (call, { webstore }) => {
    webstore.address = textOf(call, 'address')?.trim() || refuseByCode('The address field is required.')
    return successful
  },

  'POST pos/v1/change-logo': (call, { webstore, pictures }) => {
    const logo = fileOf(call, 'logo')
    if (!logo?.size) refuseByCode('The logo field is required.')
    webstore.logo = storePicture(pictures, logo)
    return successful
  },

  'POST pos/v1/toggle-webstore-sms-activation': (_, { webstore }) => {
    webstore.is_webstore_sms_active = webstore.is_webstore_sms_active === 1 ? 0 : 1
    return successful
  },
}

function productCounts({ catalogue }: Shop) {
  const products = [...catalogue.products.values()]
  return {
    is_inventory_empty: products.length === 0 ? 1 : 0,
    published_products: products.filter(product => product.isPublished).length,
  }
}
