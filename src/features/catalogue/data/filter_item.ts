/** An entry of the product filter. */
export interface FilterItem {
  /** The id of the category or sub-category. All other entries have one of the ids below. */
  id: number
  type: 'master_cat' | 'sub_cat' | 'publications'
  name?: string
  selectionStatus: boolean
  /** The id of the category that a sub-category belongs to. 0 for all other entries. */
  parentId: number
}

/** The ids of the entries for all categories, for all sub-categories and for the publication states. */
export const everyCategory = -999
export const everySubCategory = -9999
export const everyProduct = -1
export const publishedProducts = -2
export const unpublishedProducts = -3
