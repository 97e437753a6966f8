/*
 * Lists, shows, adds and changes collections. The handlers turn a request into a CollectionForm,
 * pass it to Collections, which checks it, and reply with the stored result. Adding and changing
 * answer with the same details as showing a single collection.
 */
import { type ApiRequest, fileOf, textOf } from '../api_request.ts'
import { refuse } from '../refuse.ts'
import type { Routes } from '../routes.ts'
import type { Collection, CollectionForm, Collections } from './collections.ts'
import { idOf } from './product_routes.ts'

export const collectionRoutes: Routes = {
  'GET pos/v1/collections': (_, { collections }) => ({
    code: 200,
    message: 'Successful',
    collections: listedCollections(collections),
  }),

  'GET pos/v1/collections/:id': (call, { collections }) => details(collections, collections.find(idOf(call))),

  'POST pos/v1/collections': (call, { collections }) => details(collections, collections.add(readForm(call))),

  'PUT pos/v1/collections/:id': (call, { collections }) =>
    details(collections, collections.update(idOf(call), readForm(call))),
}

/** Returns all collections, each with the number of its products. */
function listedCollections(collections: Collections) {
  // Here `products` is a number, whereas in the details of one collection it is a list.
  return collections.all.map(collection => ({
    ...described(collection),
    products: collections.productsOf(collection).length,
  }))
}

function details(collections: Collections, collection: Collection) {
  const products = collections.productsOf(collection)
  return {
    message: 'Successful',
    collection: {
      ...described(collection),
      products: products.map(({ id, name, thumb }) => ({ id, name, app_thumb: thumb })),
    },
  }
}

/**
 * The part that the list and the details share. Descriptions and banners aren't stored, so they
 * are sent as null, and the one picture serves as both `thumb` and `app_thumb`.
 */
function described({ id, name, thumb, isPublished }: Collection) {
  return {
    id,
    name,
    description: null,
    thumb,
    banner: null,
    app_thumb: thumb,
    app_banner: null,
    is_published: Number(isPublished),
  }
}

/**
 * Only the text `1` publishes a collection. Any other value, or none, leaves it unpublished.
 */
function readForm(call: ApiRequest): CollectionForm {
  return {
    name: textOf(call, 'name'),
    thumb: fileOf(call, 'thumb'),
    isPublished: textOf(call, 'is_published') === '1',
    productIds: readIds(textOf(call, 'products')),
  }
}

/** Reads ids that are sent as one text, such as `[12, 7, 30]`. */
function readIds(text = ''): number[] {
  // Demands a comma and exactly one space between ids: `[12, 7]` and `[]` pass, but `[12,7]` is
  // refused.
  if (!/^\[(\d+(, \d+)*)?\]$/.test(text)) refuse('The products field must be a list.')
  // The pattern lets only digits stand between the brackets, so a parsed list holds nothing but
  // numbers, as the cast claims.
  return JSON.parse(text) as number[]
}
