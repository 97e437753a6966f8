import { acceptedWrite } from '../../../common/api/accepted_write'
import { pos } from '../../../common/api/addresses'
import { formOf } from '../../../common/api/form_and_query'
import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'
import type { Picture } from '../../../platform/pictures'
import { noData } from './catalogue_reply'
import {
  type CollectionDetail,
  type ListedCollection,
  readCollectionDetail,
  readListedCollection,
} from './collection'

interface CollectionRequestData {
  name: string
  /** Without one, a changed collection keeps the picture that it has. */
  thumb?: Picture
  productIds: readonly number[]
}

/** The groups of products that the online store shows. The phone keeps none of them. */
export class CollectionRepository {
  async getCollectionList(): Promise<ListedCollection[]> {
    const reply = new JsonFields(await PosClient.get(pos`collections`))
    return reply.list('collections', readListedCollection) ?? noData()
  }

  async getCollectionDetails(collectionId: string): Promise<CollectionDetail> {
    const reply = new JsonFields(await PosClient.get(pos`collections/${collectionId}`))
    return reply.object('collection', readCollectionDetail) ?? noData()
  }

  async collectionCreateRequest(collection: CollectionRequestData): Promise<void> {
    acceptedWrite(await PosClient.post(pos`collections`, undefined, prepareCollectionPostData(collection)))
  }

  async collectionUpdateRequest(collection: CollectionRequestData, collectionId: string): Promise<void> {
    const form = prepareCollectionPostData(collection)
    acceptedWrite(await PosClient.put(pos`collections/${collectionId}`, form))
  }
}

/** Every save publishes the collection. All ids travel in one text: `[12, 7, 30]`. */
function prepareCollectionPostData({ name, thumb, productIds }: CollectionRequestData): FormData {
  return formOf({ name, is_published: '1', products: `[${productIds.join(', ')}]`, thumb })
}
