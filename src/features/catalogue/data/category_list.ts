import type { JsonFields } from '../../../common/api/json_fields'
import { readCategory } from './category'

export type CategoryList = Partial<ReturnType<typeof readCategoryList>>

/** The whole category tree, or what has changed in it since the time that was asked for. */
export const readCategoryList = (fields: JsonFields) => ({
  message: fields.text('message'),
  totalCategories: fields.int('total_categories'),
  categories: fields.list('categories', readCategory),
  deletedCategories: fields.list('deleted_categories', deleted => ({ id: deleted.int('id') })),
})
