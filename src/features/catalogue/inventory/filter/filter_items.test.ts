import { expect, it } from 'vitest'
import { Category, SubCategory } from '../../data/category'
import type { FilterItem } from '../../data/filter_item'
import { allFilterItems, chosenItems, offeredSubCategories, tapItem, withChoice } from './filter_items'

const category = (id: number, name: string, subCategories: [number, string][]) =>
  Object.assign(new Category(), {
    id,
    name,
    subCategories: subCategories.map(([subId, subName]) =>
      Object.assign(new SubCategory(), { id: subId, name: subName, parentId: id }),
    ),
  })

const allCategories = 'সব ক্যাটাগরি'
const allSubCategories = 'সব সাব ক্যাটাগরি'
const allProducts = 'সব পণ্য'
const published = 'পাবলিশড পণ্য'
const everything = [allCategories, allSubCategories, allProducts]

const items = allFilterItems([
  category(1, 'Food', [
    [11, 'Rice'],
    [12, 'Oil'],
  ]),
  category(2, 'Clothes', [[21, 'Shirts']]),
])
const names = (some: readonly FilterItem[]) => some.map(({ name }) => name)

function tap(...taps: string[]) {
  return taps.reduce<readonly FilterItem[]>(
    (now, name) => tapItem(now, now.find(item => item.name === name)!),
    items,
  )
}

it.each([
  ['no item', [], everything],
  ['items that are selected already', everything, everything],
  ['a category', ['Food'], [allSubCategories, 'Food', allProducts]],
  [
    'one of two selected categories',
    ['Food', 'Clothes', 'Rice', 'Shirts', 'Food'],
    ['Clothes', 'Shirts', allProducts],
  ],
  ['the only selected category', ['Food', 'Rice', published, 'Food'], everything],
  ['"all categories"', ['Food', 'Rice', published, allCategories], everything],
  ['a sub-category, twice', ['Rice', 'Rice'], [allCategories, allProducts]],
  [
    '"all sub-categories"',
    ['Food', 'Rice', published, allSubCategories],
    [allCategories, allSubCategories, published],
  ],
  ['a publication state, twice', [published, published], [allCategories, allSubCategories]],
  ['"all products"', [published, allProducts], everything],
])('selects the right items after a tap on %s', (_, taps, selected) => {
  expect(names(tap(...taps).filter(({ selectionStatus }) => selectionStatus))).toEqual(selected)
})

it('offers the sub-categories of the selected categories, and returns only items that narrow a list', () => {
  expect(names(offeredSubCategories(items))).toEqual([allSubCategories, 'Rice', 'Oil', 'Shirts'])
  expect(names(offeredSubCategories(tap('Clothes')))).toEqual(['Shirts'])
  expect(chosenItems(items)).toEqual([])
  expect(names(chosenItems(tap('Clothes', 'Shirts', published)))).toEqual(['Clothes', 'Shirts', published])
})

it('keeps the selection when the categories are updated, unless a selected one is gone', () => {
  const newest = allFilterItems([category(3, 'Toys', []), category(2, 'Dresses', [])])
  const chosen = (...taps: string[]) => names(chosenItems(withChoice(newest, tap(...taps))))
  expect(chosen('Clothes', published)).toEqual(['Dresses', published])
  expect(chosen('Clothes', 'Food')).toEqual([])
  expect(withChoice(newest, [])).toEqual(newest)
})
