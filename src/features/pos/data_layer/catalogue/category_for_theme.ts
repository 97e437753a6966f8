import type { JsonFields } from '../../../../common/api/json_fields'

/** The categories that the online store's theme can show. */
export interface CategoryForTheme {
  message?: string
  categories?: Categories[]
}

export interface Categories {
  id?: number
  name?: string
  thumb?: string
}

export function readCategoryForTheme(fields: JsonFields): CategoryForTheme {
  return {
    message: fields.text('message'),
    categories: fields.list('categories', category => ({
      id: category.int('id'),
      name: category.text('name'),
      thumb: category.text('thumb'),
    })),
  }
}
