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
  if (!mayArriveLate(request)) return givenUpAt
  // Large pictures have a longer timeout.
  return Math.max(sentAt, givenUpAt - defaultTimeout) + longestTransit
}

/** Returns how many milliseconds the request may still take to arrive. */
export function timeToArrive(request: SentRequest): number {
  const time = lastArrival(request) - Date.now()
  // A longer time only means that the phone's clock was set back.
  return time > longestTransit ? 0 : Math.max(0, time)
}

/** Thrown while a request may still arrive. Sent again before that, its change would be made twice. */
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
