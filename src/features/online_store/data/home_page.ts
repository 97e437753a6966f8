import type { JsonFields } from '../../../common/api/json_fields'

/** One entry of the store's home page. */
export type HomePageSection = Partial<ReturnType<typeof readHomePageSection>>

export const readHomePageSection = (fields: JsonFields) => ({
  /** "slider" for the banners, "category", "collection", or the name of one of the system's own sections. */
  type: fields.text('type'),
  /** Which category or collection it is. */
  typeId: fields.int('type_id'),
  name: fields.text('name'),
  /** The kind in words. */
  settingType: fields.text('setting_type'),
})

/** A section that the system itself fills, such as the newest products. */
export type SystemSection = ReturnType<typeof readSystemSection>

export const readSystemSection = (fields: JsonFields) => ({
  image: fields.text('image'),
  name: fields.text('name'),
  bnText: fields.text('bn_text'),
})
