import { acceptedWrite } from '../../../common/api/accepted_write'
import { pos } from '../../../common/api/addresses'
import { formOf } from '../../../common/api/form_and_query'
import type { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import type { Picture } from '../../../platform/pictures'
import { getRead } from './catalogue_reply'

/** What the owner enters of a category or a sub-category. Without a picture it keeps the one that it has. */
export interface EnteredCategory {
  name: string
  thumb?: Picture
}

/** Empty when the back-end hasn't said what it has saved, also because its answer got lost. */
export type SavedCategory = Partial<ReturnType<typeof readSavedCategory>>

/** What the owner changes in his categories, and the list of them that his online store can show. */
export class CategoryRepository {
  async getStoreCategories() {
    return getRead(pos`partner-categories`, reply =>
      reply.list('categories', category => ({ id: category.int('id'), name: category.text('name') })),
    )
  }

  async addCategory({ name, thumb }: EnteredCategory, subCategories: readonly EnteredCategory[]) {
    const form = formOf({
      category_name: name,
      category_thumb: thumb,
      sub_category: subCategories.map(subCategory => ({ name: subCategory.name, thumb: subCategory.thumb })),
    })
    acceptedWrite(await PosClient.post(pos`categories`, undefined, form))
  }

  async addSubCategory({ name, thumb }: EnteredCategory, parentId: string) {
    const form = formOf({ name, parent_id: parentId, thumb })
    return savedCategory(await PosClient.post(pos`categories/sub-category`, undefined, form))
  }

  /** Also for a sub-category, under its own id. */
  async changeCategory({ name, thumb }: EnteredCategory, categoryId: string) {
    return savedCategory(await PosClient.put(pos`categories/${categoryId}`, formOf({ name, thumb })))
  }
}

function savedCategory(reply: unknown): SavedCategory {
  return acceptedWrite(reply).object('data', readSavedCategory) ?? {}
}

const readSavedCategory = (fields: JsonFields) => ({
  id: fields.int('id'),
  parentId: fields.int('parent_id'),
  name: fields.text('name'),
  isPublishedForZavik: fields.int('is_published_for_zavik'),
})
