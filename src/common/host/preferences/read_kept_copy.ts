import { JsonFields } from '../../api/json_fields'
import { AppPreference } from './app_preference'

/** What the phone has kept of a reply. Nothing also when the copy is spoilt: it is fetched anew then. */
export async function readKeptCopy<Value>(
  key: string,
  read: (fields: JsonFields) => Value,
): Promise<Value | undefined> {
  try {
    return read(new JsonFields(await AppPreference.getResponseJson(key), key))
  } catch {
    return undefined
  }
}
