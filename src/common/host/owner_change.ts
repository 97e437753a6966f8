import { Owner } from './owner'
import { allOrFirstFailure } from './preferences/all_or_first_failure'
import { AppPreference } from './preferences/app_preference'

/** The preference with the last owner's id. It shows a change of owner while the module was closed. */
const idKey = 'owner_id'
/** The value of `idKey` while data is being deleted. It makes the next start delete what is left. */
const deletionPending = '-'
/** Preferences that the host uses. They are kept, since they already belong to the next owner. */
const sharedKeys = ['user_id', 'version']

let clearing: Promise<void> | undefined
/** True from a change of owner until the next owner's id is known. The stored id is ignored until then. */
let isUnclaimed = false

/** Deletes the current owner's data. Waiting sales are kept. `isNextExpected` is false for a logout. */
export function deleteOwnerData(isNextExpected: boolean): Promise<void> {
  const fetched = Owner.loadClearOwnerData()
  clearing = allOrFirstFailure([fetched.then(clear => clear()), AppPreference.clearAllPrefData()])
  void AppPreference.setValue(idKey, deletionPending)
  isUnclaimed = true
  // The next owner's pages don't wait until the database is cleared: they read memory first, which is cleared
  // as soon as `fetched` has resolved.
  Owner.signOut(fetched, isNextExpected)
  return keepId(Owner.current)
}

/**
 * Deletes the last owner's data if the host has sent a new id. The host doesn't report a change of owner in
 * any other way. Ignores a missing id, and the answer to a question of an earlier owner.
 */
export async function recognizeOwner(id: unknown, asker: Owner): Promise<void> {
  if (typeof id !== 'string' || !id || asker.id === id) return
  const [stored, ...shared] = await Promise.all([idKey, ...sharedKeys].map(AppPreference.getValue))
  if (asker.hasSignedOut) return
  const known = asker.id ?? (isUnclaimed ? undefined : stored)
  if (known && known !== id) {
    deleteOwnerData(true).catch(error => console.error(error))
    for (const [at, key] of sharedKeys.entries()) {
      if (shared[at]) void AppPreference.setValue(key, shared[at])
    }
  }
  Owner.current.id = id
  isUnclaimed = false
  keepId(Owner.current).catch(() => undefined)
}

async function keepId(owner: Owner) {
  await clearing
  if (!owner.hasSignedOut) await AppPreference.setValue(idKey, owner.id ?? '')
}
