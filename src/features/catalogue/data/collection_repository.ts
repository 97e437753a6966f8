import { pos } from '../../../common/api/addresses'
import { throwNoData } from '../../../common/api/api_failure'
import { formOf } from '../../../common/api/form_and_query'
import { isSameText } from '../../../common/api/is_same_text'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import { requireAccepted } from '../../../common/api/require_accepted'
import type { Picture } from '../../../platform/pictures'
import {
  type CollectionDetail,
  type ListedCollection,
  readCollectionDetail,
  readListedCollection,
} from './collection'

/** A collection as the owner entered it. Without a new picture, the stored one remains. */
export interface EnteredCollection {
  name: string
  thumb?: Picture
  productIds: readonly number[]
}

/** Requests for collections, the groups of products in the online store. The phone doesn't store them. */
export class CollectionRepository {
  async getCollections(): Promise<ListedCollection[]> {
    const reply = new JsonFields(await PosClient.get(pos`collections`))
    return reply.list('collections', readListedCollection) ?? throwNoData()
  }

  async getCollection(collectionId: string): Promise<CollectionDetail> {
    const reply = new JsonFields(await PosClient.get(pos`collections/${collectionId}`))
    return reply.object('collection', readCollectionDetail) ?? throwNoData()
  }

  async addCollection(collection: EnteredCollection): Promise<void> {
    requireAccepted(await PosClient.post(pos`collections`, undefined, collectionForm(collection)))
  }

  /** Returns the id of the collection with this name and these products, if there is one. */
  async findEqual({ name, productIds }: EnteredCollection): Promise<string | undefined> {
    const content = contentOf(productIds)
    for (const listed of await this.getCollections()) {
      if (!isSameText(listed.name, name)) continue
      const { products = [] } = await this.getCollection(String(listed.id))
      if (contentOf(products.map(product => product.id)) === content) return String(listed.id)
    }
    return undefined
  }

  async changeCollection(collection: EnteredCollection, collectionId: string): Promise<void> {
    requireAccepted(await PosClient.put(pos`collections/${collectionId}`, collectionForm(collection)))
  }
}

/** Builds the form of a collection, and always publishes it. The ids are sent as one text: `[12, 7, 30]`. */
function collectionForm({ name, thumb, productIds }: EnteredCollection): FormData {
  return formOf({ name, is_published: '1', products: `[${productIds.join(', ')}]`, thumb })
}

/** Returns the same text for the same products in any order. */
const contentOf = (ids: readonly unknown[]) => ids.toSorted().join()
