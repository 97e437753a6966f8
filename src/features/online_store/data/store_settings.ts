import type { JsonFields } from '../../../common/api/json_fields'

export type StoreSettings = Partial<ReturnType<typeof readCachedStoreSettings>>

/** Reads the settings that the back-end sends. Undefined if the store has no address. */
export function readStoreSettings(fields: JsonFields): StoreSettings | undefined {
  const settings = readCachedStoreSettings(fields)
  const { url, subDomain } = settings
  const ownDomain = fields.text('own_domain')
  if (ownDomain !== undefined) return { ...settings, webLink: ownDomain, hasOwnDomain: true }
  if (url === undefined || subDomain === undefined) return undefined
  return withLink({ ...settings, hasOwnDomain: false })
}

/** Builds the link from the shared address and `subDomain`. The link of a store with its own domain stays. */
export function withLink(settings: StoreSettings): StoreSettings {
  const { url, subDomain, hasOwnDomain } = settings
  if (hasOwnDomain || url === undefined || subDomain === undefined) return settings
  return { ...settings, webLink: `${url}/${subDomain}` }
}

/** Reads the store's settings from the phone's copy. */
export const readCachedStoreSettings = (fields: JsonFields) => ({
  name: fields.text('name'),
  /** The last part of the store's link, after the address that all stores share. */
  subDomain: fields.text('sub_domain'),
  /** 1 if customers can see the store. */
  isWebstorePublished: fields.int('is_webstore_published'),
  /** The address of the logo's picture. */
  logo: fields.text('logo'),
  /** 1 if the shop has no products. */
  isInventoryEmpty: fields.int('is_inventory_empty'),
  /** The shop's postal address. */
  address: fields.text('address'),
  /** 1 if customers get SMS about their orders. */
  isWebstoreSmsActive: fields.int('is_webstore_sms_active'),
  /** The link that customers open. */
  webLink: fields.text('web_link'),
  /** The number of products that customers can see. */
  publishedProducts: fields.int('published_products'),
  /** The address that all stores share. */
  url: fields.text('url'),
  /** True if the link is the shop's own domain. */
  hasOwnDomain: fields.bool('has_own_domain'),
  unread: unreadOf(fields),
})

/** Returns fields that the module doesn't use. The phone's copy keeps them, since the host can read it. */
function unreadOf({ json }: JsonFields) {
  const { has_webstore, delivery_charge, wallet, single_sms_cost, banner } = json
  return { has_webstore, delivery_charge, wallet, single_sms_cost, banner }
}

export function storedFormOf(settings: StoreSettings) {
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
