import type { LoadersOf, Screen } from '../../../app/screens'
import type { Category, SubCategory } from '../data/category'
import type { EnteredCategory, SavedCategory } from '../data/category_repository'

/** A new sub-category. `saved` is undefined if it wasn't sent, and empty if the reply didn't contain it. */
export interface EnteredSubCategory extends EnteredCategory {
  saved?: SavedCategory
}

interface OwnScreens {
  /** A tab of the inventory page. */
  CategoryListView: Screen<{ source: string }>
  /** The result is true if the category was added, or may have been. */
  CategoryAddView: Screen<object, boolean>
  /** With `parentId`, the form sends the sub-category. Without it, the form only returns it. */
  SubCategoryAddView: Screen<{ parentId?: string }, EnteredSubCategory>
  /**
   * The result is true if the category was changed, or may have been. Changes of its sub-categories are
   * stored in `category`.
   */
  CategoryDetailsPage: Screen<{ category: Category }, boolean>
  /** The result is the sub-category as it was saved, or empty if the reply didn't contain it. */
  SubCategoryDetailsPage: Screen<{ subCategory: SubCategory }, SavedCategory>
}

declare module '../../../app/screens' {
  interface Screens extends OwnScreens {}
}

export const screens: LoadersOf<OwnScreens> = {
  CategoryListView: async () => (await import('./category_list/category_list_view')).CategoryListView,
  CategoryAddView: async () => (await import('./category_add/category_add_view')).CategoryAddView,
  SubCategoryAddView: async () => (await import('./category_add/sub_category_add_view')).SubCategoryAddView,
  CategoryDetailsPage: async () =>
    (await import('./category_details/category_details_page')).CategoryDetailsPage,
  SubCategoryDetailsPage: async () =>
    (await import('./category_details/sub_category_details_page')).SubCategoryDetailsPage,
}
