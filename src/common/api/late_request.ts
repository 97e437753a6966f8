import type { Handle } from '../../app/page_stack'
import { Owner } from '../host/owner'
import { openProgressDialog } from '../ui/dialogs/progress_dialog'
import { ApiFailure } from './api_failure'
import { knownFailures } from './known_failures'
import { defaultTimeout } from './send'

/** A request without a reply. */
export interface SentRequest {
  /** When the request was sent, by the phone's clock. */
  sentAt: number
  /** When the request failed. Undefined if the module was closed before that. */
  givenUpAt?: number
}

/** Milliseconds within which a sent request may arrive. Android keeps sending what the module has given up. */
export const longestTransit = 110_000
/** Milliseconds. A request that fails later than this was on a connection that hung, not one that broke. */
const longestBrokenAttempt = 30_000
/** Milliseconds between two searches for what a late request has changed. */
const searchInterval = 5000

/**
 * Returns true if the request may arrive long after it was sent: the connection hung, or the module was closed
 * before the reply. If the connection broke, the request has arrived already or never will.
 */
function mayArriveLate({ sentAt, givenUpAt = sentAt + defaultTimeout }: SentRequest): boolean {
  return givenUpAt - sentAt >= longestBrokenAttempt
}

/** Returns the latest time at which the request may arrive, by the phone's clock. */
export function lastArrival(request: SentRequest): number {
  const { sentAt, givenUpAt = sentAt } = request
  return mayArriveLate(request) ? sentAt + longestTransit : givenUpAt
}

/** Returns how many milliseconds the request may still take to arrive. */
export function timeToArrive(request: SentRequest): number {
  const time = lastArrival(request) - Date.now()
  // A longer time only means that the phone's clock was set back.
  return time > longestTransit ? 0 : Math.max(0, time)
}

/** "Checking whether the last attempt has succeeded. It may take a minute." */
const waitMessage = 'আগের চেষ্টা সফল হয়েছে কি না\nদেখা হচ্ছে। এক মিনিট লাগতে পারে।'

/**
 * Calls `find` until it finds what the request has changed, or until the request can't arrive any more. Sent
 * again before that, the change would be made twice. The back key ends the wait: the function then throws, so
 * that nothing is sent after the owner has left.
 */
export async function findUntilArrived<Found>(
  request: SentRequest,
  find: () => Promise<Found | undefined>,
): Promise<Found | undefined> {
  const owner = Owner.current
  let notice: Handle | undefined
  try {
    for (;;) {
      const time = timeToArrive(request)
      const found = await find()
      if (found !== undefined || time === 0) return found
      notice ??= openProgressDialog(waitMessage)
      const pause = new Promise<void>(resolve => setTimeout(resolve, Math.min(time, searchInterval)))
      await Promise.race([pause, notice.result])
      owner.assertSignedIn()
      if (!notice.isOpen) throw new ApiFailure(knownFailures.generic)
    }
  } finally {
    notice?.close()
  }
}
