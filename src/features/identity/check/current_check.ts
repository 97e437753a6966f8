import { Owner } from '../../../common/host/owner'
import { FaceCapture } from './face_capture'
import { IdentityCheck } from './identity_check'

/** The one identity check that is under way. */
export class CurrentCheck {
  static #check: IdentityCheck | undefined
  static #owner = Owner.current

  /** Nothing once the owner who began it has left. */
  static get(): IdentityCheck | undefined {
    if (CurrentCheck.#owner.hasLeft) CurrentCheck.#check = undefined
    return CurrentCheck.#check
  }

  /** One under way goes on. The phone's half gets the owner's token anew. */
  static begin(token: string): IdentityCheck {
    const check = CurrentCheck.get() ?? new IdentityCheck()
    CurrentCheck.#check = check
    CurrentCheck.#owner = Owner.current
    FaceCapture.introduce(token)
    return check
  }

  /** One whose last submission has failed is kept for another try. */
  static end() {
    if (CurrentCheck.get()?.isOver()) CurrentCheck.#check = undefined
  }
}
