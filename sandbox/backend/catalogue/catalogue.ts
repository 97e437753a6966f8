import { notFound, refuse } from '../refuse.ts'
import { Categories } from './categories.ts'
import {
  type Accounting,
  type Batch,
  type Channel,
  type OptionPair,
  type Product,
  type ProductDescription,
  type ProductLog,
  type Sku,
  sum,
} from './product.ts'
import type { BatchForm, ChannelForm, OptionPairForm, ProductForm, SkuForm } from './product_form.ts'
import { type Option, options, units } from './reference_lists.ts'

/**
 * The shop's products and categories. Each change is stored with its time, so that a phone can request only
 * what has changed since its last request.
 */
export class Catalogue {
  readonly products = new Map<number, Product>()
  readonly deleted: { id: number; at: number }[] = []
  readonly categories: Categories
  readonly options: Option[] = structuredClone(options)
  /** Called with each new batch and the name of its product. */
  onBought: (batch: Batch, product: string) => void = () => {}
  readonly #storePicture: (picture: File) => string
  /** All SKUs by id, including deleted ones: placed orders still refer to them. */
  readonly #skus = new Map<number, { product: Product; sku: Sku }>()
  #lastId = 1000

  constructor(storePicture: (picture: File) => string) {
    this.#storePicture = storePicture
    this.categories = new Categories(() => this.newId())
  }

  /** Returns an id that no other record of any type has. A request with a mixed-up id then fails. */
  newId() {
    this.#lastId += 1
    return this.#lastId
  }

  find(id: number): Product {
    return this.products.get(id) ?? notFound('Product')
  }

  add(form: ProductForm): Product {
    const now = Date.now()
    const product: Product = {
      id: this.newId(),
      thumb: null,
      images: [],
      isPublished: false,
      skus: [],
      logs: [],
      createdAt: now,
      changedAt: now,
      ...this.#describe(form),
    }
    this.#setGoods(product, form)
    this.products.set(product.id, product)
    this.#changed(product, 'create', `${product.name} যোগ করা হয়েছে`)
    return product
  }

  update(id: number, form: ProductForm): Product {
    const product = this.find(id)
    const formerCategory = product.categoryId
    const formerPrice = product.skus[0]!.channels[0]!.price
    Object.assign(product, this.#describe(form))
    this.#setGoods(product, form)
    const price = product.skus[0]!.channels[0]!.price
    if (price !== formerPrice) this.#changed(product, 'price', `৳${formerPrice} থেকে ৳${price}`)
    else this.#changed(product, 'update', `${product.name} এর তথ্য পরিবর্তন করা হয়েছে`)
    this.categories.touch(formerCategory)
    return product
  }

  remove(id: number) {
    const product = this.find(id)
    this.products.delete(id)
    this.deleted.push({ id, at: Date.now() })
    this.categories.touch(product.categoryId)
  }

  publish(id: number) {
    const product = this.find(id)
    product.isPublished = true
    for (const { channels } of product.skus) {
      if (channels.length === 1) channels.push({ ...channels[0]!, id: this.newId(), channelId: 2 })
    }
    this.#changed(product, 'publish', 'অনলাইন স্টোরে পাবলিশ করা হয়েছে')
  }

  addStock(id: number, skuId: number, stock: number, cost: number, accounting: Accounting) {
    const product = this.find(id)
    const sku =
      product.skus.find(candidate => candidate.id === skuId) ?? refuse('The selected sku id is invalid.')
    sku.batches.push(this.#batch({ id: undefined, stock, cost, accounting }, product.name))
    this.#changed(product, 'stock', `${stock} যোগ করা হয়েছে`)
  }

  findSku(id: number) {
    const found = this.#skus.get(id)
    return found && { ...found, isDeleted: !this.products.get(found.product.id)?.skus.includes(found.sku) }
  }

  /**
   * Changes the stock of a SKU by `quantity`. Sold goods (a negative quantity) come from the oldest batches
   * first, and no batch falls below 0. Returned goods are added to the newest batch.
   */
  moveStock(skuId: number, quantity: number) {
    const { product, sku } = this.#skus.get(skuId) ?? notFound('Product')
    if (sku.batches.length === 0) return
    let left = quantity
    for (const batch of quantity < 0 ? sku.batches : sku.batches.slice(-1)) {
      const moved = Math.max(left, -batch.stock)
      batch.stock = sum([batch.stock, moved])
      left -= moved
    }
    product.changedAt = Date.now()
  }

  /** Returns the number of products by category. */
  productCounts(): Map<number, number> {
    const counts = new Map<number, number>()
    for (const { categoryId } of this.products.values())
      counts.set(categoryId, (counts.get(categoryId) ?? 0) + 1)
    return counts
  }

  #changed(product: Product, type: ProductLog['type'], text: string) {
    product.changedAt = Date.now()
    product.logs.unshift({ type, text, at: product.changedAt })
    this.categories.touch(product.categoryId)
  }

  #describe(form: ProductForm): ProductDescription {
    const { name, categoryId, subCategoryId, description, warranty, warrantyUnit, vat, unitId } = form
    this.categories.check(categoryId, subCategoryId)
    if (unitId !== null && !units.some(unit => unit.id === unitId)) refuse('The selected unit id is invalid.')
    return { name, categoryId, subCategoryId, description, warranty, warrantyUnit, vat, unitId }
  }

  #setGoods(product: Product, form: ProductForm) {
    const former = product.skus
    product.skus = form.skus.map(sku => this.#sku(sku, former, product.name))
    for (const sku of product.skus) this.#skus.set(sku.id, { product, sku })
    product.isPublished = product.skus[0]!.channels.length > 1
    if (form.thumb) product.thumb = this.#storePicture(form.thumb)
    product.images = product.images.filter(image => !form.deletedImages.includes(image.id))
    for (const image of form.images) {
      product.images.push({ id: this.newId(), image_link: this.#storePicture(image) })
    }
  }

  /** Reads a SKU. The form contains no SKU ids, so an existing SKU is found by the ids of its prices. */
  #sku(form: SkuForm, former: Sku[], product: string): Sku {
    const ids = form.channels.map(channel => channel.id)
    const known = former.find(sku => sku.channels.some(channel => ids.includes(channel.id)))
    return {
      id: known?.id ?? this.newId(),
      combination: form.combination.length > 0 ? form.combination.map(pair => this.#optionPair(pair)) : null,
      channels: form.channels.map(channel => this.#channel(channel)),
      batches: form.batches.map(batch => this.#batch(batch, product)),
      weight: form.weight,
      weightUnit: form.weightUnit,
    }
  }

  #channel(form: ChannelForm): Channel {
    return { ...form, id: form.id ?? this.newId() }
  }

  #batch(form: BatchForm, product: string): Batch {
    const batch = { ...form, id: form.id ?? this.newId() }
    if (form.id === undefined) this.onBought(batch, product)
    return batch
  }

  /** Finds an option and its value by their names. New ones are added to the suggestions. */
  #optionPair({ optionName, valueName, details }: OptionPairForm): OptionPair {
    let option = this.options.find(known => known.name === optionName)
    if (!option) {
      option = { id: this.newId(), name: optionName, values: [] }
      this.options.push(option)
    }
    let value = option.values.find(known => known.name === valueName)
    if (!value) {
      value = { id: this.newId(), name: valueName, option_id: option.id, details }
      option.values.push(value)
    }
    return {
      option_id: option.id,
      option_name: optionName,
      option_value_id: value.id,
      option_value_name: valueName,
    }
  }
}
