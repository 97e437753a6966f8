import type { JsonFields } from '../../../common/api/json_fields'

export type StoreSettings = Partial<ReturnType<typeof readKeptStoreSettings>>

/** Reads what the back-end sends; without an address the store counts as none. */
export function readStoreSettings(fields: JsonFields): StoreSettings | undefined {
  const settings = readKeptStoreSettings(fields)
  const { url, subDomain } = settings
  const ownDomain = fields.text('own_domain')
  if (ownDomain !== undefined) return { ...settings, webLink: ownDomain, hasOwnDomain: true }
  if (url === undefined || subDomain === undefined) return undefined
  return withLink({ ...settings, hasOwnDomain: false })
}

/** An own domain stays as it is, whatever becomes of the name on the shared address. */
export function withLink(settings: StoreSettings): StoreSettings {
  const { url, subDomain, hasOwnDomain } = settings
  if (hasOwnDomain || url === undefined || subDomain === undefined) return settings
  return { ...settings, webLink: `${url}/${subDomain}` }
}

/** The shop's online store, as the phone keeps it. */
export const readKeptStoreSettings = (fields: JsonFields) => ({
  name: fields.text('name'),
  /** The last part of the store's link on the address that all stores share. */
  subDomain: fields.text('sub_domain'),
  /** 1 when customers can see the store. */
  isWebstorePublished: fields.int('is_webstore_published'),
  /** The address of a picture. */
  logo: fields.text('logo'),
  /** 1 as long as the shop has no products. */
  isInventoryEmpty: fields.int('is_inventory_empty'),
  /** Where the shop stands. */
  address: fields.text('address'),
  /** 1 when customers hear of their orders by SMS. */
  isWebstoreSmsActive: fields.int('is_webstore_sms_active'),
  /** Where customers find the store. */
  webLink: fields.text('web_link'),
  /** How many products they can see there. */
  publishedProducts: fields.int('published_products'),
  /** The shared address. */
  url: fields.text('url'),
  /** Whether the link is the owner's own domain. */
  hasOwnDomain: fields.bool('has_own_domain'),
  unread: unreadOf(fields),
})

/** The module reads none of these. They stay in the kept copy as they came, because the host can read it too. */
function unreadOf({ json }: JsonFields) {
  const { has_webstore, delivery_charge, wallet, single_sms_cost, banner } = json
  return { has_webstore, delivery_charge, wallet, single_sms_cost, banner }
}

export function keptFormOf(settings: StoreSettings) {
  return {
    ...settings.unread,
    name: settings.name,
    sub_domain: settings.subDomain,
    is_webstore_published: settings.isWebstorePublished,
    logo: settings.logo,
    is_inventory_empty: settings.isInventoryEmpty,
    address: settings.address,
    is_webstore_sms_active: settings.isWebstoreSmsActive,
    web_link: settings.webLink,
    published_products: settings.publishedProducts,
    url: settings.url,
    has_own_domain: settings.hasOwnDomain,
  }
}
