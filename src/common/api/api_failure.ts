import { knownFailures } from './known_failures'
import type { Reply } from './send'

/** A failure whose text is fit for the shop owner. Callers tell failures apart by this text. */
export class ApiFailure extends Error {
  override readonly name = 'ApiFailure'
}

/** The back-end won't do what was asked. Sent once more as it is, the request is refused once more. */
export class Refusal extends ApiFailure {}

/** The request went out, and no answer came back: whether it has arrived, nobody knows. */
export class NoAnswer extends ApiFailure {}

/** The back-end broke down over the request, and may have made the change before it did. */
export class Breakdown extends ApiFailure {}

/** Whoever asked has gone, and the next owner has no part in it: nobody is told. */
export class OwnerHasLeft extends ApiFailure {
  /** `reply` is the late one to a request that the back-end has taken. */
  constructor(readonly reply?: Reply) {
    super()
  }
}

/** For a request whose reply counts also when its owner has left: `post(…).catch(lateReply)`. */
export function lateReply(error: unknown): unknown {
  if (error instanceof OwnerHasLeft && error.reply) return error.reply.body
  throw error
}

/** Whether it failed for want of a network: nothing was sent. */
export function isOffline(error: unknown): boolean {
  return failureText(error) === knownFailures.noNetwork
}

/** Whether nobody has answered, though the phone has a network. */
export function isUnanswered(error: unknown): boolean {
  return isOneOf([NoAnswer, OwnerHasLeft], error)
}

/**
 * Whether the change may have been made all the same: its answer got lost, or the back-end broke down over it. Sent once
 * more as it is, it could be made twice: see `SafeRepeat`. After any other failure it has not been made.
 */
export function mayBeMade(error: unknown): boolean {
  return isOneOf([NoAnswer, OwnerHasLeft, Breakdown], error)
}

function isOneOf(kinds: (new (...given: never[]) => ApiFailure)[], error: unknown): boolean {
  return kinds.some(kind => error instanceof kind) || (error instanceof Error && isOneOf(kinds, error.cause))
}

/**
 * The text to show for anything that was thrown; none when nobody is to be told. What only a developer understands
 * becomes the general text.
 */
export function failureText(error: unknown): string {
  if (error instanceof OwnerHasLeft) return ''
  return error instanceof ApiFailure && error.message ? error.message : knownFailures.generic
}

/** The reply lacks what it was asked for: `reply.list('orders', readOrder) ?? missing()`. */
export function missing(): never {
  throw new ApiFailure(knownFailures.generic)
}

/** The same, where the owner reads that nothing was found. */
export function noData(): never {
  throw new ApiFailure(knownFailures.noData)
}
