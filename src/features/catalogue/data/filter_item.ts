/** One entry of the product filter. */
export interface FilterItem {
  /** Of a category, a sub-category or a publication state; the "all" entries have ids of their own. */
  id: number
  type: 'master_cat' | 'sub_cat' | 'publications'
  name?: string
  selectionStatus: boolean
  /** The category that a sub-category belongs to, else 0. */
  parentId: number
}

/** The ids of entries that stand for no single category. */
export const everyCategory = -999
export const everySubCategory = -9999
export const everyProduct = -1
export const publishedProducts = -2
export const unpublishedProducts = -3
