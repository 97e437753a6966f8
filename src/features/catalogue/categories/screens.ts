import type { LoadersOf, Screen } from '../../../app/screens'
import type { Category, SubCategory } from '../data/category'
import type { EnteredCategory, SavedCategory } from '../data/category_repository'

/** A new sub-category, and what the back-end has made of it if it was sent. */
export interface EnteredSubCategory extends EnteredCategory {
  saved?: SavedCategory
}

interface OwnScreens {
  /** A tab of the inventory. */
  CategoryListView: Screen<{ source: string }>
  /** True when the category was added. */
  CategoryAddView: Screen<object, boolean>
  /** With a parent the form sends the sub-category itself, else it only gives it back. */
  SubCategoryAddView: Screen<{ parentId?: string }, EnteredSubCategory>
  /** True when the category was changed. The list of its sub-categories is kept up to date in the record itself. */
  CategoryDetailsPage: Screen<{ category: Category }, boolean>
  /** The sub-category as it was changed. */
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
