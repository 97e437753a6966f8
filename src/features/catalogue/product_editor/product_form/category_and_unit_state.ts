import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { ignoreFailures, Loaded } from '../../../../common/ui/loaded'
import { toasts } from '../../../../common/ui/toasts/toasts'
import { cachedCategories, cachedUnits } from '../../data/cached_catalogue'
import type { Category, SubCategory } from '../../data/category'
import type { Unit } from '../../data/product'

/** The category, sub-category and unit of a product. */
export class CategoryAndUnitState {
  readonly selectedUnit = signal<Unit | undefined>(undefined)
  readonly selectedCategory = signal<Category | undefined>(undefined)
  readonly selectedSubCategory = signal<SubCategory | undefined>(undefined)
  readonly #units: Loaded<readonly Unit[]>
  readonly #categories: Loaded<readonly Category[]>
  readonly #subCategories = computed(() => {
    const selected = this.selectedCategory.value
    const newest = this.#categories.value.value?.find(({ id }) => id === selected?.id)
    return (newest ?? selected)?.subCategories ?? []
  })

  constructor(
    page: Pick<Handle, 'isOpen'>,
    /** True for a new product, which gets a unit and a category automatically if possible. */
    private readonly isNew: boolean,
  ) {
    this.#units = new Loaded<readonly Unit[]>(
      page,
      async () => {
        const { records } = await cachedUnits.load(() => {})
        if (isNew) this.selectedUnit.value ??= records.find(({ nameEn }) => nameEn === 'piece') ?? records[0]
        return records
      },
      ignoreFailures,
    )
    this.#categories = new Loaded<readonly Category[]>(
      page,
      async show => {
        const { records } = await cachedCategories.load(cached => {
          show(cached.records)
          // Chooses only from the phone's copy: the first category of a new reply may not be in use in this
          // shop.
          if (isNew) this.selectedCategory.value ??= cached.records[0]
        })
        return records
      },
      ignoreFailures,
    )
  }

  load = () => {
    void this.#categories.load()
    void this.#units.load()
  }

  chooseUnit = async () => {
    const unit = await openScreen('SelectUnit', { units: this.#units }).result
    if (unit) this.selectedUnit.value = unit
  }

  chooseCategory = async () => {
    const category = await openScreen('SelectCategoryView', { categories: this.#categories }).result
    if (!category) return
    this.selectedCategory.value = category
    this.selectedSubCategory.value = undefined
  }

  chooseSubCategory = async () => {
    if (!this.selectedCategory.value) return
    const isKnown = this.#categories.value.value !== undefined
    if (isKnown && this.#subCategories.value.length === 0) {
      toasts.showWarning("There's no sub category")
      if (!this.isNew) return
    }
    const given = { categories: this.#categories, subCategories: this.#subCategories }
    const subCategory = await openScreen('SelectSubCategoryView', given).result
    if (subCategory) this.selectedSubCategory.value = subCategory
  }
}
