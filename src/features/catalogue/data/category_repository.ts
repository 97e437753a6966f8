import { pos } from '../../../common/api/addresses'
import { formOf } from '../../../common/api/form_and_query'
import type { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import { requireAccepted } from '../../../common/api/require_accepted'
import type { Picture } from '../../../platform/pictures'
import { getAndRead } from './catalogue_reply'

/** A category or sub-category as the owner entered it. Without a new picture, the stored one remains. */
export interface EnteredCategory {
  name: string
  thumb?: Picture
}

/** The category as the back-end saved it. Empty if the reply didn't contain the category or got lost. */
export type SavedCategory = Partial<ReturnType<typeof readSavedCategory>>

/** Adds and changes the owner's categories, and lists those that the online store can show. */
export class CategoryRepository {
  async getStoreCategories() {
    return getAndRead(pos`partner-categories`, reply =>
      reply.list('categories', category => ({ id: category.int('id'), name: category.text('name') })),
    )
  }

  async addCategory({ name, thumb }: EnteredCategory, subCategories: readonly EnteredCategory[]) {
    const form = formOf({
      category_name: name,
      category_thumb: thumb,
      sub_category: subCategories.map(subCategory => ({ name: subCategory.name, thumb: subCategory.thumb })),
    })
    requireAccepted(await PosClient.post(pos`categories`, undefined, form))
  }

  async addSubCategory({ name, thumb }: EnteredCategory, parentId: string) {
    const form = formOf({ name, parent_id: parentId, thumb })
    return savedCategory(await PosClient.post(pos`categories/sub-category`, undefined, form))
  }

  /** Changes the category or sub-category with this id. */
  async changeCategory({ name, thumb }: EnteredCategory, categoryId: string) {
    return savedCategory(await PosClient.put(pos`categories/${categoryId}`, formOf({ name, thumb })))
  }
}

function savedCategory(reply: unknown): SavedCategory {
  return requireAccepted(reply).object('data', readSavedCategory) ?? {}
}

const readSavedCategory = (fields: JsonFields) => ({
  id: fields.int('id'),
  parentId: fields.int('parent_id'),
  name: fields.text('name'),
  isPublishedForZavik: fields.int('is_published_for_zavik'),
})
