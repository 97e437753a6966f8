import type { ReadonlySignal } from '@preact/signals'
import type { Loaders } from '../../../app/screens'
import type { Category, SubCategory } from '../data/category'
import type { Unit } from '../data/product'
import type { ProductDetail } from '../data/product_detail'
import type { VariationData } from '../data/variation_data'
import type { Offers } from './offers'

/** A list that may still be on its way when the page opens. */
type List<Item> = ReadonlySignal<readonly Item[] | undefined>

interface EditedProduct {
  isPublish: boolean
  offers: Offers
}

declare module '../../../app/screens' {
  interface Screens {
    /** True when the product was added. */
    AddProductView: Screen<{ source: string }, boolean>
    /** True when the product was changed. */
    EditProductView: Screen<{ product: ProductDetail }, boolean>
    SelectUnit: Screen<{ unitList: List<Unit> }, Unit>
    SelectCategoryView: Screen<{ categoryList: List<Category> }, Category>
    SelectSubCategoryView: Screen<{ subCategoryList: List<SubCategory> }, SubCategory>
    /** The description as HTML. */
    AddProductDescription: Screen<{ description?: string }, string>
    /** The first combination after the options were entered. */
    VariationView: Screen<EditedProduct & { optionNames: readonly string[] }, VariationData>
    /** The combination, also when the owner removed it. A given one stays untouched. */
    VariantView: Screen<
      EditedProduct & {
        optionNames: readonly string[]
        variationData?: VariationData
        source: 'add_variation' | 'product_add'
        appThumb?: string
        productName?: string
      },
      VariationData
    >
  }
}

export const screens: Loaders = {
  AddProductView: async () => (await import('./product_form/product_form_view')).AddProductView,
  EditProductView: async () => (await import('./product_form/product_form_view')).EditProductView,
  SelectUnit: async () => (await import('./pick_pages/pick_pages')).SelectUnit,
  SelectCategoryView: async () => (await import('./pick_pages/pick_pages')).SelectCategoryView,
  SelectSubCategoryView: async () => (await import('./pick_pages/pick_pages')).SelectSubCategoryView,
  AddProductDescription: async () =>
    (await import('./description/add_product_description_view')).AddProductDescription,
  VariationView: async () => (await import('./variations/variation_view')).VariationView,
  VariantView: async () => (await import('./variations/variant_view')).VariantView,
}
