/*
 * Turns products, categories and logs of the catalogue into reply objects with snake_case keys.
 * There is a short form for lists and a longer one for a single product, which spreads the short
 * form and then replaces its nested lists with fuller ones. Prices for buying come from the last
 * batch of an SKU and are handed down to its channels. Nothing here changes the catalogue. Lists
 * can be limited to what changed since a given time, while their totals still count everything.
 */
import { localTime } from '../local_time.ts'
import type { Catalogue } from './catalogue.ts'
import type { Category } from './categories.ts'
import {
  type Channel,
  discountedPrice,
  logNames,
  type Product,
  type Sku,
  stockOf,
  sum,
  totalStockOf,
} from './product.ts'
import { units } from './reference_lists.ts'

export interface Page {
  offset: number
  limit: number
  /** Only products that have changed since this time are returned. Undefined for all products. */
  since: number | undefined
}

/** Returns a page of products, newest first. The totals are always those of the whole shop. */
export function productList({ products, deleted }: Catalogue, { offset, limit, since }: Page) {
  // A Map yields its values in the order of insertion, so reversing the copied list puts the
  // product added last first.
  const all = [...products.values()].reverse()
  // The totals below use these unfiltered lists, so they are the same on each page. The figure for
  // variations counts SKUs: a product with three SKUs adds 3 to it. An SKU whose purchase price is
  // null or 0 isn't counted among the items with a buying price.
  const skus = all.flatMap(product => product.skus)
  const batches = skus.flatMap(sku => sku.batches)
  // The filter runs before the slice, so offset and limit count changed products only. With 30
  // changed products, offset 20 and limit 20 give the last 10. Deletions aren't paged: each page
  // repeats those since the given time. A request without a time gets none.
  return {
    total_products: all.length,
    total_products_with_variation: skus.length,
    total_buying_price: sum(batches.map(batch => batch.stock * batch.cost)),
    total_stocks: sum(batches.map(batch => batch.stock)),
    items_with_buying_price: skus.filter(sku => purchasePrice(sku)).length,
    products: all
      .filter(product => isLater(product.changedAt, since))
      .slice(offset, offset + limit)
      .map(listedProduct),
    deleted_products:
      since === undefined ? [] : deleted.filter(({ at }) => isLater(at, since)).map(({ id }) => ({ id })),
  }
}

export function productDetails(catalogue: Catalogue, product: Product) {
  // The order of the keys matters: variations must come after the spread, or the short SKUs of the
  // list form would replace the detailed ones.
  return {
    ...listedProduct(product),
    category_name: catalogue.categories.find(product.categoryId)?.name ?? null,
    sub_category_name: catalogue.categories.find(product.subCategoryId)?.name ?? null,
    description: product.description,
    warranty: product.warranty,
    warranty_unit: product.warrantyUnit,
    webstore_link: product.isPublished ? `https://shop.example/products/${product.id}` : null,
    collection_id: null,
    image_gallery: product.images,
    variations: product.skus.map(detailedSku),
  }
}

export function productLogs({ logs }: Product) {
  return logs.map(({ type, text, at }) => ({
    log_type: type,
    log_type_show_name: logNames[type],
    log: { bn: text },
    created_by: 'রহিমা আক্তার',
    created_at: localTime(at),
  }))
}

export function categoryTree(catalogue: Catalogue, since: number | undefined) {
  // The counts are fetched once and looked up by category id. A category that has no entry gets 0.
  const counts = catalogue.productCounts()
  const all = catalogue.categories.under(null)
  // The time limits only the top level. A category that passes brings all its sub-categories,
  // whenever they changed.
  return {
    total_categories: all.length,
    categories: all
      .filter(category => isLater(category.changedAt, since))
      .map(category => ({
        ...listedCategory(category),
        products: counts.get(category.id) ?? 0,
        sub_categories: catalogue.categories
          .under(category.id)
          .map(subCategory => ({ ...listedCategory(subCategory), parent_id: category.id })),
      })),
    deleted_categories: [],
  }
}

export function categoryDetails({ id, parentId, name, thumb, isDefault, createdAt, changedAt }: Category) {
  return {
    id,
    parent_id: parentId,
    name,
    thumb,
    is_published_for_zavik: Number(isDefault),
    created_at: localTime(createdAt),
    updated_at: localTime(changedAt),
  }
}

function listedProduct(product: Product) {
  return {
    id: product.id,
    category_id: product.categoryId,
    sub_category_id: product.subCategoryId,
    name: product.name,
    app_thumb: product.thumb,
    vat_percentage: product.vat,
    unit: units.find(unit => unit.id === product.unitId) ?? null,
    stock: totalStockOf(product),
    is_published: product.isPublished,
    created_at: localTime(product.createdAt),
    variations: product.skus.map(listedSku),
  }
}

function listedSku(sku: Sku) {
  const cost = purchasePrice(sku)
  return {
    sku_id: sku.id,
    combination: sku.combination,
    stock: stockOf(sku),
    channel_data: sku.channels.map(channel => listedChannel(channel, cost)),
  }
}

/**
 * The cost is a parameter because it belongs to the SKU's batches, not to the channel, so all
 * channels of an SKU show the same purchase price.
 */
export function listedChannel(channel: Channel, cost: number | null) {
  return {
    sku_channel_id: channel.id,
    channel_id: channel.channelId,
    purchase_price: cost,
    original_price: channel.price,
    discounted_price: discountedPrice(channel),
    discount: channel.discount,
    is_discount_percentage: channel.isPercentage,
    wholesale_price: channel.wholesalePrice,
  }
}

function detailedSku(sku: Sku) {
  const cost = purchasePrice(sku)
  // Undefined if the SKU has no batches, and then the fields taken from it are null. Otherwise
  // they describe this one batch, while the stock from the short form is that of the SKU.
  const last = sku.batches.at(-1)
  // As in the product details, the later channel_data replaces the one from the spread. Batches
  // are numbered from 1 in their stored order, so the highest serial number belongs to the batch
  // that sets the purchase price.
  return {
    ...listedSku(sku),
    purchase_price: cost,
    last_batch_stock: last?.stock ?? null,
    weight: sku.weight,
    weight_unit: sku.weightUnit,
    accounting_info: last?.accounting ?? null,
    batches: sku.batches.map((batch, index) => ({
      id: batch.id,
      serial_no: index + 1,
      stock: batch.stock,
      cost: batch.cost,
      accounting_info: batch.accounting,
    })),
    channel_data: sku.channels.map(channel => ({
      ...listedChannel(channel, cost),
      discount_details: channel.discountDetails,
      discount_end_date: channel.discountEndDate,
    })),
  }
}

function listedCategory({ id, name, thumb, isDefault }: Category) {
  return {
    id,
    name,
    thumb,
    is_default: Number(isDefault),
    is_published_for_zavik: Number(isDefault),
  }
}

/** Returns the cost of the last batch. */
function purchasePrice(sku: Sku): number | null {
  // An SKU without batches gives null, but a cost of 0 stays 0 because ?? replaces only null and
  // undefined.
  return sku.batches.at(-1)?.cost ?? null
}

/** Returns true if a change is newer than `since` or from the same second: phones send whole seconds. */
function isLater(at: number, since: number | undefined) {
  return since === undefined || at >= since
}
