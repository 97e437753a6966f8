import type { JsonFields } from '../../../common/api/json_fields'

/** A collection as the list shows it. */
export type Collections = ReturnType<typeof readCollections>
export type CollectionDetail = ReturnType<typeof readCollectionDetail>
export type CollectionProducts = Partial<ReturnType<typeof readCollectionProducts>>

export const readCollections = (fields: JsonFields) => ({
  id: fields.int('id'),
  name: fields.text('name'),
  thumb: fields.text('thumb'),
  /** How many products it holds. */
  products: fields.int('products'),
})

export const readCollectionDetail = (fields: JsonFields) => ({
  name: fields.text('name'),
  thumb: fields.text('thumb'),
  products: fields.list('products', readCollectionProducts),
})

const readCollectionProducts = (fields: JsonFields) => ({
  id: fields.int('id'),
  name: fields.text('name'),
  appThumb: fields.text('app_thumb'),
})
