import type { JsonFields } from '../../../common/api/json_fields'

/** One entry of the store's home page. */
export type WebStoreThemeSettings = Partial<ReturnType<typeof readWebStoreThemeSettings>>

export const readWebStoreThemeSettings = (fields: JsonFields) => ({
  /** "slider" for the banners, "category", "collection", or the name of one of the system's own sections. */
  type: fields.text('type'),
  /** Which category or collection it is. */
  typeId: fields.int('type_id'),
  name: fields.text('name'),
  /** The kind in words. */
  settingType: fields.text('setting_type'),
})

/** A section that the system itself fills, such as the newest products. */
export type SystemDefineResponse = ReturnType<typeof readSystemDefineResponse>

export const readSystemDefineResponse = (fields: JsonFields) => ({
  image: fields.text('image'),
  name: fields.text('name'),
  bnText: fields.text('bn_text'),
})

/** Where else customers find the shop. */
export type WebStoreSocialSettings = ReturnType<typeof readWebStoreSocialSettings>

export const readWebStoreSocialSettings = (fields: JsonFields) => ({
  facebook: fields.text('facebook'),
  instagram: fields.text('instagram'),
  whatsapp: fields.text('whatsapp'),
  youtube: fields.text('youtube'),
  email: fields.text('email'),
})
