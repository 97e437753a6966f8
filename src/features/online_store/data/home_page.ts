import type { JsonFields } from '../../../common/api/json_fields'

/** An entry of the store's home page. */
export type HomePageSection = Partial<ReturnType<typeof readHomePageSection>>

export const readHomePageSection = (fields: JsonFields) => ({
  /** "slider" for the banners, "category", "collection", or the name of a system section. */
  type: fields.text('type'),
  /** The id of the category or collection. */
  typeId: fields.int('type_id'),
  name: fields.text('name'),
  /** The kind of section, as shown to the owner. */
  settingType: fields.text('setting_type'),
})

/** A section that the system fills, for example with the newest products. */
export type SystemSection = ReturnType<typeof readSystemSection>

export const readSystemSection = (fields: JsonFields) => ({
  image: fields.text('image'),
  name: fields.text('name'),
  bnText: fields.text('bn_text'),
})
