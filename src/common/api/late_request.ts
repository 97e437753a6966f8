import { mayHaveSucceeded } from './api_failure'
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
/**
 * Milliseconds. If a request fails sooner, the connection broke. If it fails later, the connection hung: the
 * phone gives up connecting after 10 seconds, and the module gives up a change after 20.
 */
const longestBrokenAttempt = 15_000

/**
 * Returns the latest time at which the request may arrive, by the phone's clock. If the connection broke, the
 * request has arrived already or never will. If it hung, or if the module was closed before the reply, the
 * request may arrive much later.
 */
export function lastArrival({ sentAt, givenUpAt = sentAt + defaultTimeout }: SentRequest): number {
  if (givenUpAt - sentAt < longestBrokenAttempt) return givenUpAt
  // A large picture has a longer timeout, and may arrive later by the same time.
  return Math.max(sentAt, givenUpAt - defaultTimeout) + longestTransit
}

/** Returns how many milliseconds the request may still take to arrive. */
export function timeToArrive(request: SentRequest): number {
  const time = lastArrival(request) - Date.now()
  // A longer time only means that the phone's clock was set back.
  return time > longestTransit ? 0 : Math.max(0, time)
}

/** Sends a change. If it fails but may have been made, passes the times of its request to `record`. */
export async function recordIfLost<Answer>(
  send: () => Promise<Answer>,
  record: (lost: SentRequest) => void,
): Promise<Answer> {
  const sentAt = Date.now()
  try {
    return await send()
  } catch (error) {
    if (mayHaveSucceeded(error)) record({ sentAt, givenUpAt: Date.now() })
    throw error
  }
}

/** Thrown while a request may still arrive. If it were sent again now, its change could be made twice. */
export class MayStillArrive extends Error {
  /** `time`: milliseconds until the request can't arrive any more. */
  constructor(readonly time: number) {
    super('an earlier request may still arrive')
  }
}

export function assertArrived(request: SentRequest): void {
  const time = timeToArrive(request)
  if (time > 0) throw new MayStillArrive(time)
}

/** Returns what the request has changed. Throws `MayStillArrive` if `find` doesn't find that yet. */
export async function findIfArrived<Found>(
  request: SentRequest,
  find: () => Promise<Found | undefined>,
): Promise<Found | undefined> {
  // Measured before the search: the request may arrive during it.
  const time = timeToArrive(request)
  const found = await find()
  if (found === undefined && time > 0) throw new MayStillArrive(time)
  return found
}
