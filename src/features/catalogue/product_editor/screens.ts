import type { ReadonlySignal } from '@preact/signals'
import type { LoadersOf, Screen } from '../../../app/screens'
import type { Loaded } from '../../../common/ui/loaded'
import type { Category, SubCategory } from '../data/category'
import type { EnteredCombination } from '../data/entered_product'
import type { Unit } from '../data/product'
import type { EnteredOptions } from './combinations/options_state'
import type { FormChoices } from './form_choices'

/** A list that may still be loading when the page opens. */
type List<Item> = Loaded<readonly Item[]>

interface EditedProduct {
  isPublished: boolean
  offers: FormChoices
}

interface OwnScreens {
  /** The result is true if the product was added, or may have been. */
  AddProductView: Screen<{ source: string }, boolean>
  /** The result is true if the product was changed, or may have been. */
  EditProductView: Screen<{ productId: string }, boolean>
  SelectUnit: Screen<{ units: List<Unit> }, Unit>
  SelectCategoryView: Screen<{ categories: List<Category> }, Category>
  SelectSubCategoryView: Screen<
    { categories: List<Category>; subCategories: ReadonlySignal<readonly SubCategory[]> },
    SubCategory
  >
  /** The result is the description as HTML. */
  AddProductDescription: Screen<{ description?: string }, string>
  /** The page where the options are entered, followed by the form of a combination. */
  VariationView: Screen<EditedProduct & { optionNames: readonly string[] }, EnteredOptions>
  /** The form of one combination for the given options. Changes a copy of `stored`. */
  VariantView: Screen<
    EditedProduct & {
      optionNames: readonly string[]
      stored?: EnteredCombination
      source: 'add_variation' | 'product_add'
      appThumb?: string
      productName?: string
    },
    EnteredCombination | 'removed'
  >
}

declare module '../../../app/screens' {
  interface Screens extends OwnScreens {}
}

export const screens: LoadersOf<OwnScreens> = {
  AddProductView: async () => (await import('./product_form/product_form_view')).AddProductView,
  EditProductView: async () => (await import('./product_form/product_form_view')).EditProductView,
  SelectUnit: async () => (await import('./pick_pages')).SelectUnit,
  SelectCategoryView: async () => (await import('./pick_pages')).SelectCategoryView,
  SelectSubCategoryView: async () => (await import('./pick_pages')).SelectSubCategoryView,
  AddProductDescription: async () =>
    (await import('./description/add_product_description_view')).AddProductDescription,
  VariationView: async () => (await import('./combinations/options_view')).OptionsView,
  VariantView: async () => (await import('./combinations/combination_view')).CombinationView,
}
