import { JsonFields } from '../../api/json_fields'
import { Owner } from '../owner'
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

/** Changes a copy where there is one. What was read of an owner who has left meanwhile isn't written for the next. */
export async function changeKeptCopy<Value>(
  read: () => Promise<Value | undefined>,
  write: (kept: Value) => Promise<void>,
): Promise<void> {
  const owner = Owner.current
  const kept = await read()
  if (kept && !owner.hasLeft) await write(kept)
}
