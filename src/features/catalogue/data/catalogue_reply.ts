import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'

/**
 * Requests `url` and reads the reply. If the reply can't be read, the console shows why, and the owner sees a
 * general message.
 */
export async function getAndRead<Reply>(
  url: string,
  read: (fields: JsonFields) => Reply | Promise<Reply>,
  isAuthorised = true,
): Promise<Reply> {
  const json = await PosClient.get(url, undefined, isAuthorised)
  try {
    return await read(new JsonFields(json))
  } catch (error) {
    console.error(url, error)
    throw error
  }
}
