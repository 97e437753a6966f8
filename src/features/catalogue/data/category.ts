import type { JsonFields } from '../../../common/api/json_fields'

/** `isDefault` is always undefined. It is still here because the records stored on phones have this field. */
export class Category {
  id?: number
  name?: string
  thumb?: string
  isDefault?: number
  /** The owner can only change the category if this is 0. */
  isPublishedForZavik?: number
  subCategories?: SubCategory[]
  /** The number of products in the category. */
  products?: number
}

export class SubCategory {
  id?: number
  name?: string
  parentId?: number
  thumb?: string
  /** The owner can only change the category if this is 0. */
  isPublishedForZavik?: number
  isDefault?: number
}

export function readCategory(fields: JsonFields): Category {
  const category = new Category()
  category.id = fields.int('id')
  category.name = fields.text('name')
  category.thumb = fields.text('thumb')
  category.isPublishedForZavik = fields.int('is_published_for_zavik')
  category.subCategories = fields.list('sub_categories', readSubCategory)
  category.products = fields.int('products')
  return category
}

function readSubCategory(fields: JsonFields): SubCategory {
  const subCategory = new SubCategory()
  subCategory.id = fields.int('id')
  subCategory.name = fields.text('name')
  subCategory.parentId = fields.int('parent_id')
  subCategory.thumb = fields.text('thumb')
  subCategory.isPublishedForZavik = fields.int('is_published_for_zavik')
  return subCategory
}
