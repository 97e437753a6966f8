/*
 * Fills a catalogue with categories and products made from the lists of goods and departments. The
 * categories come first, because each product needs the ids of its category and sub-category. Each
 * good then becomes a product form with one SKU for each combination of its options. After the
 * catalogue has added the product, its pictures and times are set on the returned object. Goods
 * are reused in rounds, which vary the name and the price.
 */
import { tileAddress } from '../pictures.ts'
import type { Catalogue } from './catalogue.ts'
import { departments, type Good, goods, origins, qualities } from './goods.ts'
import type { SkuForm } from './product_form.ts'
import { units } from './reference_lists.ts'

const minute = 60_000
const day = 24 * 60 * minute

/** Adds products to an empty catalogue. When all goods are used up, repeats them under other names. */
export function addSampleProducts(catalogue: Catalogue, count = goods.length) {
  const shelves = buildShelves(catalogue)
  // Counts down so that the first good is added last. Lists that show the latest addition first
  // then start with it, which agrees with the times set below.
  for (let index = count - 1; index >= 0; index--) {
    const good = goods[index % goods.length]!
    const round = Math.floor(index / goods.length)
    const name = nameOf(good, round)
    // The sub-category of a good must occur in the departments. A missing one would pass silently,
    // since spreading undefined adds no ids. A unit that isn't in the list of units would throw
    // instead.
    const product = catalogue.add({
      name,
      ...shelves.get(good.subCategory)!,
      description: round === 0 ? (good.description ?? `<p>${name}</p>`) : null,
      warranty: good.unit === 'পিস' && good.vat === 5 ? 12 : null,
      warrantyUnit: good.unit === 'পিস' && good.vat === 5 ? 'month' : null,
      vat: good.vat ?? 0,
      unitId: units.find(unit => unit.name_bn === good.unit)!.id,
      skus: combinations(good).map(combination => skuOf(good, combination, round)),
      deletedImages: [],
      thumb: undefined,
      images: [],
    })
    product.thumb = tileAddress(good.name)
    product.images = (good.gallery ?? []).map(text => ({
      id: catalogue.newId(),
      image_link: tileAddress(text),
    }))
    // Index 0 is one day old and each further index a minute older, so index 90 is a day and an
    // hour and a half old. The first log entry gets the same time, so adding a product must have
    // written one.
    product.createdAt = product.changedAt = Date.now() - day - index * minute
    product.logs[0]!.at = product.createdAt
  }
  for (const category of catalogue.categories.under(null))
    category.changedAt = category.createdAt = Date.now() - day
}

function buildShelves({ categories }: Catalogue) {
  const shelves = new Map<string, { categoryId: number; subCategoryId: number }>()
  for (const { name, subCategories } of departments) {
    const category = categories.add(name, tileAddress(name))
    // Only the last department becomes the default category.
    category.isDefault = name === departments.at(-1)!.name
    for (const subCategory of subCategories) {
      const { id } = categories.add(subCategory, tileAddress(subCategory), category.id)
      // The key is the name alone, so sub-category names must be unique across departments. A
      // repeated name would move earlier goods to the later department.
      shelves.set(subCategory, { categoryId: category.id, subCategoryId: id })
    }
  }
  return shelves
}

function nameOf({ name }: Good, round: number): string {
  if (round === 0) return name
  const origin = origins[round % origins.length]
  // Origins change fastest, then qualities, then the model. With 4 origins and 3 qualities, round
  // 5 takes index 1 of both, and round 12 starts again at index 0 of both with model 1, shown as 2
  // in Bangla digits. Round 0 has the plain name, so that first pair is free for round 12.
  const quality = qualities[Math.floor(round / origins.length) % qualities.length]
  const model = Math.floor(round / origins.length / qualities.length)
  return `${origin} ${name} (${quality}${model > 0 ? `, মডেল ${(model + 1).toLocaleString('bn-BD')}` : ''})`
}

/** Combines every value of the first option with every value of the next. */
function combinations({ options: sold = {} }: Good): SkuForm['combination'][] {
  // Starts with one empty combination, so a good without options still gets one SKU. Two colours
  // and three sizes give 2 * 3 = 6 combinations, with the last option changing fastest.
  return Object.entries(sold).reduce<SkuForm['combination'][]>(
    (made, [optionName, values]) =>
      made.flatMap(pairs => values.map(valueName => [...pairs, { optionName, valueName, details: null }])),
    [[]],
  )
}

function skuOf(good: Good, combination: SkuForm['combination'], round: number): SkuForm {
  // Raises the price by 0 to 39, depending on the round: round 1 adds 7, and round 6 adds 42 % 40
  // = 2.
  const price = good.price + ((round * 7) % 40)
  const channel = {
    id: undefined,
    price,
    wholesalePrice: good.wholesale ?? null,
    discount: good.discount ?? 0,
    isPercentage: good.isPercentage ? 1 : 0,
    discountDetails: good.discount ? 'ঈদ অফার' : null,
    discountEndDate: null,
  }
  const accounting = {
    supplier_id: null,
    supplier_name: null,
    from_account: 'cash',
    amount_cleared: 0,
    transaction_type: 'paid',
  }
  // A good without a stock figure gets no batch at all, so its purchase price is null rather than
  // 0. Channel 2 is left out for unpublished goods.
  return {
    combination,
    channels: [{ ...channel, channelId: 1 }, ...(good.isUnpublished ? [] : [{ ...channel, channelId: 2 }])],
    batches:
      good.stock === undefined ? [] : [{ id: undefined, stock: good.stock, cost: good.cost, accounting }],
    weight: good.grams ?? 1,
    weightUnit: good.grams ? 'gm' : 'kg',
  }
}
