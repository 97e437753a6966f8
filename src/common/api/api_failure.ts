import { knownFailures } from './known_failures'
import type { Reply } from './send'

/** A failure whose text can be shown to the owner. Callers distinguish failures by this text. */
export class ApiFailure extends Error {
  override readonly name = 'ApiFailure'
}

/** The back-end has refused the request, and would refuse an identical one again. */
export class Refusal extends ApiFailure {}

/** The request was sent and no reply came. It may have arrived. */
export class NoReply extends ApiFailure {}

/** The back-end replied with a 500. It may have made the change before the error. */
export class ServerError extends ApiFailure {}

/** The owner who made the request has left. Not shown, since it doesn't concern the next owner. */
export class OwnerSignedOut extends ApiFailure {
  /** `reply` is the late reply to a successful request. */
  constructor(readonly reply?: Reply) {
    super()
  }
}

/** Returns the reply to a successful request even if its owner has left: `post(…).catch(lateReply)`. */
export function lateReply(error: unknown): unknown {
  if (error instanceof OwnerSignedOut && error.reply) return error.reply.body
  throw error
}

/** Returns true if nothing was sent because the phone has no network. */
export function isOffline(error: unknown): boolean {
  return failureText(error) === knownFailures.noNetwork
}

/** Returns true if a change hung. It may have been made, so the owner must not read that it has failed. */
export function isOutcomeUnknown(error: unknown): boolean {
  return failureText(error) === knownFailures.unknownAttempt
}

/** Returns true if no reply came although the phone has a network, or if the owner left before it came. */
export function hasNoReply(error: unknown): boolean {
  return isOneOf([NoReply, OwnerSignedOut], error)
}

/**
 * Returns true if the change may have been made all the same: its reply got lost, or the back-end replied
 * with a 500. Sent again, it could be made twice: see `SafeRepeat`. After any other failure it wasn't made.
 */
export function mayHaveSucceeded(error: unknown): boolean {
  return isOneOf([NoReply, OwnerSignedOut, ServerError], error)
}

function isOneOf(kinds: (new (...given: never[]) => ApiFailure)[], error: unknown): boolean {
  return kinds.some(kind => error instanceof kind) || (error instanceof Error && isOneOf(kinds, error.cause))
}

/**
 * Returns the text to show for anything that was thrown. Technical errors get the general text. The text is
 * empty if nothing should be shown.
 */
export function failureText(error: unknown): string {
  if (error instanceof OwnerSignedOut) return ''
  return error instanceof ApiFailure && error.message ? error.message : knownFailures.generic
}

/** Throws if a reply lacks the requested data: `reply.list('orders', readOrder) ?? throwMissing()`. */
export function throwMissing(): never {
  throw new ApiFailure(knownFailures.generic)
}

/** Works like `throwMissing`, but tells the owner that nothing was found. */
export function throwNoData(): never {
  throw new ApiFailure(knownFailures.noData)
}
