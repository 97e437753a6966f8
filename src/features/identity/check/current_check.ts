import { Owner } from '../../../common/host/owner'
import type { EkycConfig } from './ekyc_config'
import { IdentityCheck } from './identity_check'

/** Holds the one identity check that is under way. */
export class CurrentCheck {
  static #controller: IdentityCheck | undefined
  static #owner = Owner.current

  /** Nothing once the owner who began it has left. */
  static get controller(): IdentityCheck | undefined {
    if (CurrentCheck.#owner.hasLeft) CurrentCheck.#controller = undefined
    return CurrentCheck.#controller
  }

  /** The check under way goes on, with the new token and address. */
  static begin(config: EkycConfig): IdentityCheck {
    const controller = CurrentCheck.controller ?? new IdentityCheck()
    CurrentCheck.#controller = controller
    CurrentCheck.#owner = Owner.current
    controller.initController(config)
    return controller
  }

  /** Ends the check. One whose last submission has failed is kept for another try. */
  static end() {
    if (CurrentCheck.controller?.isOver()) CurrentCheck.#controller = undefined
  }
}
