import type { JsonFields } from '../../../common/api/json_fields'

/** A collection in the list of all collections. */
export type ListedCollection = ReturnType<typeof readListedCollection>
export type CollectionDetail = ReturnType<typeof readCollectionDetail>
export type CollectionProduct = Partial<ReturnType<typeof readCollectionProduct>>

export const readListedCollection = (fields: JsonFields) => ({
  id: fields.int('id'),
  name: fields.text('name'),
  thumb: fields.text('thumb'),
  /** The number of products in the collection. */
  products: fields.int('products'),
})

export const readCollectionDetail = (fields: JsonFields) => ({
  name: fields.text('name'),
  thumb: fields.text('thumb'),
  products: fields.list('products', readCollectionProduct),
})

const readCollectionProduct = (fields: JsonFields) => ({
  id: fields.int('id'),
  name: fields.text('name'),
  appThumb: fields.text('app_thumb'),
})
