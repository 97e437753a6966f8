import type { JsonFields } from '../../../common/api/json_fields'

export type CategoryForTheme = ReturnType<typeof readCategoryForTheme>

/** The categories that the online store's theme can show. */
export const readCategoryForTheme = (fields: JsonFields) => ({
  message: fields.text('message'),
  categories: fields.list('categories', category => ({
    id: category.int('id'),
    name: category.text('name'),
    thumb: category.text('thumb'),
  })),
})
