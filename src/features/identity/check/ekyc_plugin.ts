import { Owner } from '../../../common/host/owner'
import type { EkycConfig } from './ekyc_config'
import { EkycController } from './ekyc_controller'

/** Holds the one identity check that is under way. */
export class EkycPlugin {
  static #controller: EkycController | undefined
  static #owner = Owner.current

  /** Nothing once the owner who began it has left. */
  static get controller(): EkycController | undefined {
    if (EkycPlugin.#owner.hasLeft) EkycPlugin.#controller = undefined
    return EkycPlugin.#controller
  }

  /** The check under way goes on, with the new token and address. */
  static buildPlugin(config: EkycConfig): EkycController {
    const controller = EkycPlugin.controller ?? new EkycController()
    EkycPlugin.#controller = controller
    EkycPlugin.#owner = Owner.current
    controller.initController(config)
    return controller
  }

  /** Ends the check. One whose last submission has failed is kept for another try. */
  static clearData() {
    if (EkycPlugin.controller?.hasEkycCompleted()) EkycPlugin.#controller = undefined
  }
}
