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
 * Calls `find` until it no longer throws `MayStillArrive`, and tells the owner why this takes time. Throws if the
 * owner presses the back key or the page closes, so that the caller sends nothing after that. `find` may still be
 * running then, so it must only read from the back-end.
 */
export async function waitForLateRequest<Found>(find: () => Promise<Found>): Promise<Found> {
  const owner = Owner.current
  const notice = openWaitNotice(message)
  const unlessLeft = async <Value>(work: Promise<Value>): Promise<Value> => {
    await Promise.race([work, notice.result])
    owner.assertSignedIn()
    if (!notice.isOpen) throw new ApiFailure(knownFailures.unknownAttempt)
    return work
  }
  try {
    for (;;) {
      try {
        return await unlessLeft(find())
      } catch (error) {
        if (!(error instanceof MayStillArrive)) throw error
        const pause = Math.min(error.time, searchInterval)
        await unlessLeft(new Promise(resolve => setTimeout(resolve, pause)))
      }
    }
  } finally {
    notice.close()
  }
}

/** Looks for what the request has changed until it is found, or until the request can't arrive any more. */
export function findUntilArrived<Found>(
  request: SentRequest,
  find: () => Promise<Found | undefined>,
): Promise<Found | undefined> {
  return waitForLateRequest(() => findIfArrived(request, find))
}
