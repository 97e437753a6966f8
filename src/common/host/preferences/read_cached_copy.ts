import { JsonFields } from '../../api/json_fields'
import { Owner } from '../owner'
import { AppPreference } from './app_preference'

/** Returns the phone's copy of a reply, or undefined if it is missing or unreadable. */
export async function readCachedCopy<Value>(
  key: string,
  read: (fields: JsonFields) => Value,
): Promise<Value | undefined> {
  try {
    return read(new JsonFields(await AppPreference.getResponseJson(key), key))
  } catch {
    return undefined
  }
}

/**
 * Changes the phone's copy if there is one. Skips the write if the next owner would get the last one's data.
 */
export async function changeCachedCopy<Value>(
  read: () => Promise<Value | undefined>,
  write: (cached: Value) => Promise<void>,
): Promise<void> {
  const owner = Owner.current
  const cached = await read()
  if (cached && !owner.hasSignedOut) await write(cached)
}
