import { Constants } from '../formats/constants'

/** A failure whose text is fit for the shop owner. Callers tell failures apart by this text. */
export class ApiFailure extends Error {
  override readonly name = 'ApiFailure'
}

/** The back-end won't do what was asked. Sent once more as it is, the request is refused once more. */
export class Refusal extends ApiFailure {}

/** Whether it failed for want of a network: nothing was sent. */
export function isOffline(error: unknown): boolean {
  return failureText(error) === Constants.internetError
}

/** The text to show for anything that was thrown. What only a developer understands becomes the general text. */
export function failureText(error: unknown): string {
  return error instanceof ApiFailure && error.message ? error.message : Constants.genericError
}
