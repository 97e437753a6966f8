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
