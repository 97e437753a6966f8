import type { JsonFields } from '../../../../common/api/json_fields'
import { type Category, readCategory } from './category'

/** The whole category tree, or what has changed in it since the time that was asked for. */
export interface CategoryList {
  message?: string
  totalCategories?: number
  categories?: Category[]
  deletedCategories?: DeletedCategories[]
}

export interface DeletedCategories {
  id?: number
}

export function readCategoryList(fields: JsonFields): CategoryList {
  return {
    message: fields.text('message'),
    totalCategories: fields.int('total_categories'),
    categories: fields.list('categories', readCategory),
    deletedCategories: fields.list('deleted_categories', deleted => ({ id: deleted.int('id') })),
  }
}
