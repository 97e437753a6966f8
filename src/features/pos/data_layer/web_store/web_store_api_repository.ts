import { pos } from '../../../../common/api/addresses'
import { ApiClientPos } from '../../../../common/api/api_client_pos'
import { JsonFields } from '../../../../common/api/json_fields'
import { type NormalResponse, readNormalResponse } from '../../../../common/api/normal_response'
import { formOf } from '../../../../common/api/request_fields'
import { readWebstoreSettings, type WebstoreSettings } from './webstore_settings'

/** What the owner can change; what is absent stays as it is. */
export interface WebStoreSettingsEdit {
  /** 1 shows the store to customers, 0 hides it. */
  webStorePublish?: 0 | 1
}

/** The online store's side of the back-end. What fails reaches the caller. */
export class WebStoreApiRepository {
  async getWebStoreSettings(): Promise<WebstoreSettings | undefined> {
    const reply = new JsonFields(await ApiClientPos.get(pos`webstore-settings`))
    return reply.object('webstore_settings', readWebstoreSettings)
  }

  /** The caller judges the answer. */
  async postWebStoreSettingsEdit({ webStorePublish }: WebStoreSettingsEdit): Promise<NormalResponse> {
    const form = formOf({ is_webstore_published: webStorePublish })
    return readNormalResponse(await ApiClientPos.post(pos`webstore-settings`, undefined, form))
  }
}
