/*
 * Keeps the collections in memory and checks them against the catalogue. A collection stores only
 * product ids, and the products are looked up at each reading, so changes to a product show at
 * once. Ids come from the catalogue's counter, which keeps them distinct from those of products
 * and categories. The first collections find their products by name, so the catalogue must be
 * filled before they are made.
 */
import { type StoredPictures, storePicture, tileAddress } from '../pictures.ts'
import { notFound, refuse } from '../refuse.ts'
import type { Catalogue } from './catalogue.ts'
import type { Product } from './product.ts'

export interface Collection {
  id: number
  name: string
  thumb: string | null
  isPublished: boolean
  productIds: number[]
}

export interface CollectionForm {
  name: string | undefined
  thumb: File | undefined
  isPublished: boolean
  productIds: number[]
}

/** Groups of products that the online store shows together. */
export class Collections {
  readonly #all = new Map<number, Collection>()

  constructor(
    private readonly catalogue: Catalogue,
    private readonly pictures: StoredPictures,
  ) {}

  /** Newest first. */
  get all(): Collection[] {
    // A Map keeps the order of insertion, and `update` changes the stored object in place, so a
    // changed collection keeps its position.
    return [...this.#all.values()].reverse()
  }

  find(id: number): Collection {
    return this.#all.get(id) ?? notFound('Collection')
  }

  /** Returns the products of a collection, without deleted ones. */
  productsOf({ productIds }: Collection): Product[] {
    // Ids of deleted products stay in the collection and are skipped here: of 12, 7 and 30 with 7
    // deleted, the products 12 and 30 remain, in that order.
    return productIds.flatMap(id => this.catalogue.products.get(id) ?? [])
  }

  add(form: CollectionForm): Collection {
    // The null comes first so that a picture from the form replaces it.
    const collection = { thumb: null, ...this.#read(form), id: this.catalogue.newId() }
    this.#all.set(collection.id, collection)
    return collection
  }

  /** Changes a collection, which keeps its picture if no new one is sent. */
  update(id: number, form: CollectionForm): Collection {
    // Both arguments are evaluated before anything is assigned, so an unknown id or a refused form
    // leaves the collection as it was.
    return Object.assign(this.find(id), this.#read(form))
  }

  #read({ name, thumb, isPublished, productIds }: CollectionForm) {
    if (!name?.trim()) refuse('The name field is required.')
    // Stricter than `productsOf`: a form that still lists a deleted product is refused.
    if (productIds.some(id => !this.catalogue.products.has(id))) refuse('The selected products are invalid.')
    // Without a new picture the key `thumb` is left out altogether, since an undefined value would
    // overwrite the former picture in `update`. The picture is stored only after both checks have
    // passed.
    return { name, isPublished, productIds, ...(thumb && { thumb: storePicture(this.pictures, thumb) }) }
  }
}

const firstCollections = [
  { name: 'রান্নাঘরের বাজার', goods: ['মিনিকেট চাল', 'সয়াবিন তেল', 'মসুর ডাল', 'হলুদ গুঁড়া'] },
  { name: 'ঈদের পোশাক', goods: ['সুতি পাঞ্জাবি', 'জামদানি শাড়ি', 'শিশুদের ফ্রক'] },
  { name: 'নতুন এসেছে', goods: ['Table fan', 'USB-C charger'], hasNoPicture: true },
]

export function makeFirstCollections(collections: Collections, { products }: Catalogue) {
  for (const { name, goods, hasNoPicture } of firstCollections) {
    // The ids follow the order of the catalogue, not that of `goods`, and a name without a product
    // is passed over silently.
    const productIds = [...products.values()]
      .filter(product => goods.includes(product.name))
      .map(({ id }) => id)
    const collection = collections.add({ name, thumb: undefined, isPublished: true, productIds })
    // `add` returns the stored object itself, so this assignment changes the collection. The form
    // couldn't carry the address, because it takes only a File.
    if (!hasNoPicture) collection.thumb = tileAddress(name)
  }
}
