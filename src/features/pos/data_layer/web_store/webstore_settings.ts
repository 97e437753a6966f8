import type { JsonFields } from '../../../../common/api/json_fields'

export type WebstoreSettings = Partial<ReturnType<typeof readCachedWebstoreSettings>>

/** Reads what the back-end sends; without an address the store counts as none. */
export function readWebstoreSettings(fields: JsonFields): WebstoreSettings | undefined {
  const settings = readCachedWebstoreSettings(fields)
  const { url, subDomain } = settings
  const ownDomain = fields.text('own_domain')
  if (ownDomain !== undefined && ownDomain !== 'null') {
    return { ...settings, webLink: ownDomain, hasOwnDomain: true }
  }
  if (url === undefined || subDomain === undefined) return undefined
  return { ...settings, webLink: `${url}/${subDomain}`, hasOwnDomain: false }
}

/** The shop's online store, as the phone keeps it. */
export const readCachedWebstoreSettings = (fields: JsonFields) => ({
  name: fields.text('name'),
  /** The last part of the store's link on the address that all stores share. */
  subDomain: fields.text('sub_domain'),
  /** 1 when customers can see the store. */
  isWebstorePublished: fields.int('is_webstore_published'),
  /** The shared address. */
  url: fields.text('url'),
  /** Where customers find the store. */
  webLink: fields.text('web_link'),
  /** Whether that is the owner's own domain. */
  hasOwnDomain: fields.bool('has_own_domain'),
})

export function cachedFormOf(settings: WebstoreSettings) {
  return {
    name: settings.name,
    sub_domain: settings.subDomain,
    is_webstore_published: settings.isWebstorePublished,
    web_link: settings.webLink,
    url: settings.url,
    has_own_domain: settings.hasOwnDomain,
  }
}
