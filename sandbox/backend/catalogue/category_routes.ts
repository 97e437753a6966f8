/*
 * Answers the requests about categories, and lists the units, weight units and options that a
 * product form can offer. The handlers read texts and files from the request, store pictures
 * through the shop, and leave the rules about names and parents to Categories. Replies are plain
 * objects, partly built in replies.ts.
 */
import { type ApiRequest, fileOf, textOf } from '../api_request.ts'
import { storePicture } from '../pictures.ts'
import { refuse } from '../refuse.ts'
import { type Routes, withoutToken } from '../routes.ts'
import type { Shop } from '../shop.ts'
import { idOf, updatedAfter } from './product_routes.ts'
import { units, weightUnits } from './reference_lists.ts'
import { categoryDetails, categoryTree } from './replies.ts'

export const categoryRoutes: Routes = {
  'GET pos/v1/category-tree': (call, { catalogue }) => ({
    message: 'Successful',
    ...categoryTree(catalogue, updatedAfter(call)),
  }),

  'GET pos/v1/partner-categories': (_, { catalogue }) => ({
    message: 'Successful',
    categories: catalogue.categories.under(null).map(({ id, name, thumb }) => ({ id, name, thumb })),
  }),

  'POST pos/v1/categories': (call, shop) => {
    const { categories } = shop.catalogue
    // Reads all sub-categories before anything is added, so a blank sub-category name refuses the
    // request while the catalogue is still unchanged.
    const subCategories = subCategoriesOf(call)
    const category = categories.add(textOf(call, 'category_name'), thumbOf(call, shop, 'category_thumb'))
    // Needs the id of the new category, so the parent has to be added first.
    for (const { name, thumb } of subCategories) categories.add(name, thumbOf(call, shop, thumb), category.id)
    return { message: 'Successful' }
  },

  'POST pos/v1/categories/sub-category': (call, shop) => {
    // A text that is no number becomes NaN, which no category has as its id, so `add` refuses it
    // like an unknown parent. It also refuses a sub-category as parent, which keeps the tree two
    // levels deep.
    const parentId = Number(textOf(call, 'parent_id') ?? refuse('The parent id field is required.'))
    const added = shop.catalogue.categories.add(textOf(call, 'name'), thumbOf(call, shop, 'thumb'), parentId)
    return { message: 'Successful', data: categoryDetails(added) }
  },

  'PUT pos/v1/categories/:id': (call, shop) => {
    const { categories } = shop.catalogue
    // Without a new file the picture is null here, and `update` then keeps the former one.
    const changed = categories.update(idOf(call), textOf(call, 'name'), thumbOf(call, shop, 'thumb'))
    return { message: 'Successful', data: categoryDetails(changed) }
  },

  'GET pos/v1/units': withoutToken(() => ({ code: 200, message: 'Successful', units })),

  'GET pos/v1/weight-units': withoutToken(() => ({
    message: 'Successful',
    data: { weight_units: weightUnits, default_weight_unit_key: weightUnits[0]!.key },
  })),

  'GET pos/v1/options': (_, { catalogue }) => ({ message: 'Successful', options: catalogue.options }),
}

function thumbOf(call: ApiRequest, { pictures }: Shop, name: string): string | null {
  const file = fileOf(call, name)
  return file ? storePicture(pictures, file) : null
}

/** Reads the sub-categories. Their fields are numbered: `sub_category[0][name]`, `sub_category[0][thumb]`. */
function subCategoriesOf(call: ApiRequest) {
  return call.fields.flatMap(([field, name]) => {
    // For `sub_category[0][name]` the place is `sub_category[0]`, from which the name of the
    // picture's field is made. Other fields give an empty list, which flatMap drops.
    const place = /^(sub_category\[\d+\])\[name\]$/.exec(field)?.[1]
    if (!place) return []
    return [
      { name: name.trim() || refuse('The sub category name field is required.'), thumb: `${place}[thumb]` },
    ]
  })
}
