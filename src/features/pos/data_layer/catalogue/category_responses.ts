import type { JsonFields } from '../../../../common/api/json_fields'

/** The answer to adding a sub-category, and to changing a category or a sub-category. */
export interface CategoryDetailsResponse {
  message?: string
  data?: CategoryDetail
}

export interface CategoryDetail {
  id?: number
  parentId?: number
  name?: string
  thumb?: string
  banner?: string
  appThumb?: string
  appBanner?: string
  isPublishedForZavik?: number
  order?: number
  icon?: string
  iconPng?: string
  deletedAt?: string
  createdByName?: string
  updatedByName?: string
  createdAt?: string
  updatedAt?: string
}

/** The answer to adding a category. */
export interface CategoryResponse {
  message?: string
}

export function readCategoryDetailsResponse(fields: JsonFields): CategoryDetailsResponse {
  return { message: fields.text('message'), data: fields.object('data', readCategoryDetail) }
}

function readCategoryDetail(fields: JsonFields): CategoryDetail {
  return {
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
  }
}
