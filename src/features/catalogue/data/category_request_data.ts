import type { Picture } from '../../../platform/pictures'

/** A new category with its sub-categories, as the owner typed them. */
export interface CategoryRequestData {
  categoryName: string
  thumb?: Picture
  subCategories: readonly SubCategoryRequestData[]
}

export interface SubCategoryRequestData {
  name: string
  thumb?: Picture
}
