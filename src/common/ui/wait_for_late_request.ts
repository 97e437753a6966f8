import { ApiFailure } from '../api/api_failure'
import { knownFailures } from '../api/known_failures'
import { findIfArrived, MayStillArrive, type SentRequest } from '../api/late_request'
import { Owner } from '../host/owner'
import { openWaitNotice } from './dialogs/progress_dialog'

/** "Checking whether the last attempt has succeeded. It may take a minute." */
const message = 'আগের চেষ্টা সফল হয়েছে কি না দেখা হচ্ছে। এক মিনিট লাগতে পারে।'
/** Milliseconds between two searches. */
const searchInterval = 5000

/**
 * Repeats the search for what a request has changed while it throws `MayStillArrive`, and tells the owner why
 * this takes time. The back key ends the wait, even while `find` hangs, and so does closing the page: the
 * function then throws, so that nothing is sent after the owner has left. `find` must not change anything.
 */
export async function waitForLateRequest<Found>(find: () => Promise<Found>): Promise<Found> {
  const owner = Owner.current
  const notice = openWaitNotice(message)
  const unlessLeft = async <Value>(work: Promise<Value>): Promise<Value> => {
    const value = await Promise.race([work, notice.result])
    owner.assertSignedIn()
    if (!notice.isOpen) throw new ApiFailure(knownFailures.unknownAttempt)
    return value as Value
  }
  try {
    for (;;) {
      const found = await unlessLeft(find().catch(unlessLate))
      if (!(found instanceof MayStillArrive)) return found
      const pause = Math.min(found.time, searchInterval)
      await unlessLeft(new Promise(resolve => setTimeout(resolve, pause)))
    }
  } finally {
    notice.close()
  }
}

/** Looks for what the request has changed until that is found, or until the request can't arrive any more. */
export function findUntilArrived<Found>(
  request: SentRequest,
  find: () => Promise<Found | undefined>,
): Promise<Found | undefined> {
  return waitForLateRequest(() => findIfArrived(request, find))
}

function unlessLate(error: unknown): MayStillArrive {
  if (error instanceof MayStillArrive) return error
  throw error
}
