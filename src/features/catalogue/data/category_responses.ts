import type { JsonFields } from '../../../common/api/json_fields'

export type CategoryDetailsResponse = ReturnType<typeof readCategoryDetailsResponse>
export type CategoryDetail = ReturnType<typeof readCategoryDetail>

/** The answer to adding a category. */
export interface CategoryResponse {
  message?: string
}

/** The answer to adding a sub-category, and to changing a category or a sub-category. */
export const readCategoryDetailsResponse = (fields: JsonFields) => ({
  message: fields.text('message'),
  data: fields.object('data', readCategoryDetail),
})

const readCategoryDetail = (fields: JsonFields) => ({
  id: fields.int('id'),
  parentId: fields.int('parent_id'),
  name: fields.text('name'),
  thumb: fields.text('thumb'),
  banner: fields.text('banner'),
  appThumb: fields.text('app_thumb'),
  appBanner: fields.text('app_banner'),
  isPublishedForZavik: fields.int('is_published_for_zavik'),
  order: fields.int('order'),
  icon: fields.text('icon'),
  iconPng: fields.text('icon_png'),
  deletedAt: fields.text('deleted_at'),
  createdByName: fields.text('created_by_name'),
  updatedByName: fields.text('updated_by_name'),
  createdAt: fields.text('created_at'),
  updatedAt: fields.text('updated_at'),
})
