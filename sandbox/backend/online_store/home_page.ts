import { isJsonObject, JsonFields } from '../../../src/common/api/json_fields.ts'
import { tileAddress } from '../pictures.ts'
import { orRefuse, refuse, refuseByCode } from '../refuse.ts'
import type { Routes } from '../routes.ts'
import type { Shop } from '../shop.ts'

/** A section of the online store's home page. */
export interface SectionRecord {
  type: string
  type_id?: number
}

const systemSections = [
  { name: 'new_arrival', bn_text: 'নতুন পণ্য' },
  { name: 'popular_products', bn_text: 'জনপ্রিয় পণ্য' },
  { name: 'discounted_products', bn_text: 'ডিসকাউন্ট' },
]

const links = ['facebook', 'instagram', 'whatsapp', 'youtube', 'email'] as const

export type SocialLinks = { [link in (typeof links)[number]]?: string }

export function firstHomePage({ categories }: Shop['catalogue']): SectionRecord[] {
  const shown = categories.under(null).slice(0, 2)
  return [
    { type: 'slider' },
    ...shown.map(({ id }) => ({ type: 'category', type_id: id })),
    { type: systemSections[0]!.name },
  ]
}

export const webstoreHomePage: Routes = {
  'GET pos/v1/webstore-theme-settings/settings': (_, shop) => ({
    code: 200,
    message: 'Successful',
    data: shop.homePage.map(section => ({ type_id: null, ...section, ...namesOf(section, shop) })),
  }),

  'GET pos/v1/webstore-theme-settings/system-defined': () => ({
    code: 200,
    message: 'Successful',
    data: systemSections.map(section => ({ ...section, image: tileAddress(section.name) })),
  }),

  /** Replaces all sections. They are sent as JSON text inside the JSON body. */
  'PUT pos/v1/webstore-theme-settings': ({ json }, shop) => {
    const sections = orRefuse(() => {
      const theme = new JsonFields(json)
      if (theme.int('theme_id') !== 1) refuse('The selected theme id is invalid.')
      return new JsonFields(JSON.parse(theme.text('settings') ?? '')).list('homepage', readSection)
    })
    shop.homePage = sections ?? refuse('The homepage field is required.')
    return { code: 200, message: 'Successful' }
  },

  'GET pos/v1/webstore-theme-settings/social-settings': (_, { socialLinks, partnerId }) => ({
    code: 200,
    message: 'Successful',
    data: { ...socialLinks, partner_id: partnerId },
  }),

  /** Changes only the links that are sent. */
  'PUT pos/v1/webstore-theme-settings/social-settings': ({ json }, { socialLinks }) => {
    if (!isJsonObject(json)) refuse('The links are missing.')
    for (const [link, text] of Object.entries(json)) {
      if (!links.some(known => known === link) || typeof text !== 'string') refuse(`${link} is no link.`)
    }
    if (typeof json.email === 'string' && !/^$|^\S+@\S+$/.test(json.email)) {
      refuseByCode('The email must be a valid email address.')
    }
    Object.assign(socialLinks, json)
    return { code: 200, message: 'Successful' }
  },
}

function readSection(section: JsonFields): SectionRecord {
  const type = section.text('type') ?? refuse('The type field is required.')
  const type_id = section.int('type_id')
  return type_id === undefined ? { type } : { type, type_id }
}

function namesOf({ type, type_id }: SectionRecord, { catalogue, collections }: Shop) {
  if (type === 'slider') return { name: 'Banner', setting_type: 'Slider' }
  if (type === 'category')
    return { name: catalogue.categories.find(type_id ?? null)?.name, setting_type: 'Category' }
  if (type === 'collection') {
    return { name: collections.all.find(({ id }) => id === type_id)?.name, setting_type: 'Collection' }
  }
  return { name: type, setting_type: 'System Defined' }
}
