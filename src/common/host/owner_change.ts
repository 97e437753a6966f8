import { Owner } from './owner'
import { allOrFirstFailure } from './preferences/all_or_first_failure'
import { AppPreference } from './preferences/app_preference'

/** Whose data the phone keeps, so that a change is seen also when the module didn't run meanwhile. */
const idKey = 'owner_id'
/** Stands there until all that was his has gone: a module that ends before clears the rest at its next start. */
const halfForgotten = '-'
/** Whoever is signed in: they are there for the host, and by now for the next owner. */
const sharedKeys = ['user_id', 'version']

let clearing: Promise<void> | undefined
/** What this run has kept so far belongs to nobody who is known. */
let isUnclaimed = false

/** Forgets all that belongs to this owner. Sales that still wait to be sent stay. */
export function forgetOwner(isNextExpected: boolean): Promise<void> {
  const fetched = Owner.fetchClearing()
  clearing = allOrFirstFailure([fetched.then(clear => clear()), AppPreference.clearAllPrefData()])
  void AppPreference.setValue(idKey, halfForgotten)
  isUnclaimed = true
  // Memory forgets at once, and reads don't wait for the disk to follow.
  Owner.leave(fetched, isNextExpected)
  return keepId(Owner.current)
}

/**
 * The host may sign somebody else in without a word: then it answers with another id. No answer is no change, and one
 * that an earlier owner has asked for tells nothing.
 */
export async function recognizeOwner(id: unknown, asker: Owner): Promise<void> {
  if (typeof id !== 'string' || !id || asker.id === id) return
  const [kept, ...shared] = await Promise.all([idKey, ...sharedKeys].map(AppPreference.getValue))
  if (asker.hasLeft) return
  const known = asker.id ?? (isUnclaimed ? undefined : kept)
  if (known && known !== id) {
    forgetOwner(true).catch(error => console.error(error))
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
  if (!owner.hasLeft) await AppPreference.setValue(idKey, owner.id ?? '')
}
