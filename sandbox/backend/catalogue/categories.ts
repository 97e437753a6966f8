import { notFound, refuse } from '../refuse.ts'

/** A category, or a sub-category if it has a parent. */
export interface Category {
  id: number
  parentId: number | null
  name: string
  thumb: string | null
  /** True for a category that all shops share, so that no shop can change it. */
  isDefault: boolean
  createdAt: number
  /** The time of the last change to the category, its sub-categories or its products. */
  changedAt: number
}

export class Categories {
  readonly #all = new Map<number, Category>()
  readonly #newId: () => number

  constructor(newId: () => number) {
    this.#newId = newId
  }

  /** Returns the sub-categories of a category, or the categories themselves if `parentId` is null. */
  under(parentId: number | null): Category[] {
    return [...this.#all.values()].filter(category => category.parentId === parentId)
  }

  add(name: string | undefined, thumb: string | null, parentId: number | null = null): Category {
    if (parentId !== null && this.#all.get(parentId)?.parentId !== null)
      refuse('The selected parent id is invalid.')
    const now = Date.now()
    const category: Category = {
      id: this.#newId(),
      parentId,
      name: given(name),
      thumb,
      isDefault: false,
      createdAt: now,
      changedAt: now,
    }
    this.#all.set(category.id, category)
    if (parentId !== null) this.touch(parentId)
    return category
  }

  update(id: number, name: string | undefined, thumb: string | null): Category {
    const category = this.#all.get(id) ?? notFound('Category')
    category.name = given(name)
    category.thumb = thumb ?? category.thumb
    this.touch(category.parentId ?? id)
    return category
  }

  find(id: number | null): Category | undefined {
    return id === null ? undefined : this.#all.get(id)
  }

  touch(id: number) {
    const category = this.#all.get(id)
    if (category) category.changedAt = Date.now()
  }

  /** Refuses an unknown category, and a sub-category that doesn't belong to the category. */
  check(id: number, subCategoryId: number | null) {
    if (this.#all.get(id)?.parentId !== null) refuse('The selected category id is invalid.')
    if (subCategoryId !== null && this.#all.get(subCategoryId)?.parentId !== id) {
      refuse('The selected sub category id is invalid.')
    }
  }
}

function given(name: string | undefined): string {
  return name?.trim() || refuse('The name field is required.')
}
