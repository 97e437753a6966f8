import { JsonFields } from '../../../common/api/json_fields'
import { PosClient } from '../../../common/api/pos_client'

/** The owner is told only that it failed; the console says what couldn't be read. */
export async function getRead<Reply>(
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
