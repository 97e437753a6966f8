import { type Handle, pageStack } from '../../app/page_stack'
import { ApiFailure } from '../api/api_failure'
import { knownFailures } from '../api/known_failures'
import { findIfArrived, MayStillArrive, type SentRequest } from '../api/late_request'
import { Owner } from '../host/owner'
import { openProgressDialog } from './dialogs/progress_dialog'

/** "Checking whether the last attempt has succeeded. It may take a minute." */
const message = 'আগের চেষ্টা সফল হয়েছে কি না\nদেখা হচ্ছে। এক মিনিট লাগতে পারে।'
/** Milliseconds between two searches. */
const searchInterval = 5000

/**
 * Repeats the search for what a request has changed while it throws `MayStillArrive`, and tells the owner why
 * this takes time. Throws if the owner presses back, or if the caller's page was closed meanwhile, so that nothing
 * is sent after the owner has left.
 */
export async function waitForLateRequest<Found>(
  find: () => Promise<Found | undefined>,
): Promise<Found | undefined> {
  const owner = Owner.current
  const caller = pageStack.top.peek()
  let notice: Handle | undefined
  const hasLeft = () => caller?.isOpen === false || notice?.isOpen === false
  try {
    for (;;) {
      const found = await find().catch(unlessLate)
      const isLate = found instanceof MayStillArrive
      if (found !== undefined && !isLate) return found
      if (isLate && !hasLeft()) {
        notice ??= openProgressDialog(message)
        const pause = Math.min(found.time, searchInterval)
        await Promise.race([new Promise<void>(resolve => setTimeout(resolve, pause)), notice.result])
      }
      owner.assertSignedIn()
      if (hasLeft()) throw new ApiFailure(knownFailures.generic)
      if (!isLate) return undefined
    }
  } finally {
    notice?.close()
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
