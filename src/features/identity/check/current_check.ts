import { Owner } from '../../../common/host/owner'
import { FaceCapture } from './face_capture'
import { IdentityCheck } from './identity_check'

/** Holds the identity check in progress. There is at most one. */
export class CurrentCheck {
  static #check: IdentityCheck | undefined
  static #owner = Owner.current

  /** Returns undefined if there is no check, or if the owner who began it has left. */
  static get(): IdentityCheck | undefined {
    if (CurrentCheck.#owner.hasSignedOut) CurrentCheck.#check = undefined
    return CurrentCheck.#check
  }

  /** Continues the check in progress or begins one. Either way, the face capture receives the token. */
  static begin(token: string): IdentityCheck {
    const check = CurrentCheck.get() ?? new IdentityCheck()
    CurrentCheck.#check = check
    CurrentCheck.#owner = Owner.current
    FaceCapture.configure(token)
    return check
  }

  /** Drops the check, unless its last submission has failed: the owner can then try again. */
  static end() {
    if (CurrentCheck.get()?.isOver()) CurrentCheck.#check = undefined
  }
}
