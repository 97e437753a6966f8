import { Owner } from '../host/owner'
import { isOffline, mayHaveSucceeded } from './api_failure'

/**
 * Calls `find`, which looks for a record in a list of the back-end. Returns undefined if the list is refused or
 * unreadable, so that a broken list doesn't block all changes.
 */
export async function findIfReadable<Found>(
  find: () => Promise<Found | undefined>,
): Promise<Found | undefined> {
  const owner = Owner.current
  try {
    return await find()
  } catch (error) {
    owner.assertSignedIn()
    if (isOffline(error) || mayHaveSucceeded(error)) throw error
    console.error(error)
    return undefined
  }
}
