import type { Category } from '../../data/category'
import {
  everyCategory,
  everyProduct,
  everySubCategory,
  type FilterItem,
  publishedProducts,
  unpublishedProducts,
} from '../../data/filter_item'

const everything: readonly number[] = [everyCategory, everySubCategory, everyProduct]

/** Returns the items of the filter. Those for "all" are selected. Publication states come last. */
export function allFilterItems(categories: readonly Category[]): FilterItem[] {
  const subCategories = categories.flatMap(category => category.subCategories ?? [])
  const items = categories.flatMap(category => [
    itemOf('master_cat', category.id, category.name),
    ...(category.subCategories ?? []).map(({ id, name, parentId }) => itemOf('sub_cat', id, name, parentId)),
  ])
  return [
    ...(categories.length > 0 ? [itemOf('master_cat', everyCategory, 'সব ক্যাটাগরি')] : []),
    ...(subCategories.length > 0 ? [itemOf('sub_cat', everySubCategory, 'সব সাব ক্যাটাগরি')] : []),
    ...items,
    itemOf('publications', everyProduct, 'সব পণ্য'),
    itemOf('publications', publishedProducts, 'পাবলিশড পণ্য'),
    itemOf('publications', unpublishedProducts, 'আন পাবলিশড পণ্য'),
  ]
}

function itemOf(type: FilterItem['type'], id = 0, name?: string, parentId = 0): FilterItem {
  return { id, type, name, selectionStatus: everything.includes(id), parentId }
}

/** Returns `items` with the selection of `before`. If a selected item is missing, returns them unchanged. */
export function withChoice(items: readonly FilterItem[], before: readonly FilterItem[]): FilterItem[] {
  const chosen = before.filter(({ selectionStatus }) => selectionStatus)
  const isSame = (item: FilterItem) => (other: FilterItem) => other.id === item.id && other.type === item.type
  const isGone = (item: FilterItem) => !items.some(isSame(item))
  if (chosen.length === 0 || chosenItems(chosen).some(isGone)) return [...items]
  return change(items, item => chosen.some(isSame(item)))
}

/** Returns the sub-categories of the selected categories, or all of them if "all categories" is selected. */
export function offeredSubCategories(items: readonly FilterItem[]): FilterItem[] {
  if (isSelected(items, everyCategory)) return items.filter(({ type }) => type === 'sub_cat')
  const chosen = items.filter(({ type, selectionStatus }) => type === 'master_cat' && selectionStatus)
  return chosen.flatMap(({ id }) => items.filter(({ parentId }) => parentId === id))
}

/** Returns the selected items that narrow a list, without the items for "all". */
export function chosenItems(items: readonly FilterItem[]): FilterItem[] {
  return items.filter(({ id, selectionStatus }) => selectionStatus && !everything.includes(id))
}

/** Returns the items after a tap on one of them. A selected item for "all" can't be deselected by a tap. */
export function tapItem(items: readonly FilterItem[], tapped: FilterItem): FilterItem[] {
  if (everything.includes(tapped.id) && tapped.selectionStatus) return [...items]
  const inverted = change(items, item => (item === tapped ? !item.selectionStatus : item.selectionStatus))
  if (tapped.type === 'master_cat') return afterCategoryTap(inverted, tapped)
  if (tapped.type === 'sub_cat') return afterSubCategoryTap(inverted, tapped)
  return afterPublicationTap(inverted, tapped)
}

function afterCategoryTap(items: FilterItem[], { id, selectionStatus: wasSelected }: FilterItem) {
  if (!wasSelected && id !== everyCategory) return deselect(items, item => item.id === everyCategory)
  const isOneLeft = items.some(({ type, selectionStatus }) => type === 'master_cat' && selectionStatus)
  if (!wasSelected || !isOneLeft) return change(items, item => everything.includes(item.id))
  return deselect(items, item => item.type === 'sub_cat' && item.parentId === id)
}

function afterSubCategoryTap(items: FilterItem[], { id }: FilterItem) {
  if (id !== everySubCategory) return deselect(items, item => item.id === everySubCategory)
  return change(items, item =>
    item.type === 'publications' ? item.selectionStatus : everything.includes(item.id),
  )
}

function afterPublicationTap(items: FilterItem[], { id }: FilterItem) {
  return deselect(
    items,
    item => item.type === 'publications' && (item.id === everyProduct) !== (id === everyProduct),
  )
}

function isSelected(items: readonly FilterItem[], id: number) {
  return items.some(item => item.id === id && item.selectionStatus)
}

function deselect(items: readonly FilterItem[], isConcerned: (item: FilterItem) => boolean) {
  return change(items, item => item.selectionStatus && !isConcerned(item))
}

function change(items: readonly FilterItem[], statusOf: (item: FilterItem) => boolean): FilterItem[] {
  return items.map(item => {
    const selectionStatus = statusOf(item)
    return selectionStatus === item.selectionStatus ? item : { ...item, selectionStatus }
  })
}
