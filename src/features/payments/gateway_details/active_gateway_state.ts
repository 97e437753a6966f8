import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { ignoreIfMade } from '../../../common/api/ignore_if_made'
import { PlatformConnection } from '../../../common/host/platform_connection'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../common/ui/dialogs/dialog_helper'
import { OneChange } from '../../../common/ui/one_change'
import type { GatewayDetails } from '../data/gateway_details'
import { GatewayRepository } from '../data/gateway_repository'
import { openCredentials } from './gateway_links'

/**
 * The state of the page with an activated gateway. Its switch only moves once the back-end has made the
 * change.
 */
export class ActiveGatewayState {
  readonly isActive = signal(false)
  readonly #change = new OneChange()

  constructor(
    private readonly page: Handle,
    private readonly details: GatewayDetails,
    private readonly type: string,
  ) {
    this.#show(details.pgw_status === 1)
  }

  /** Turns the gateway on or off. Only turning it off has to be confirmed. */
  toggle = async () => {
    const isOn = !this.isActive.peek()
    if (!isOn && !(await DialogHelper.ask(DialogEnum.paymentServiceStopConfirm))) return
    if (await this.#change.run(() => this.#turn(isOn))) this.#show(isOn)
  }

  updateCredentials = () => openCredentials(this.page, this.details)

  #turn(isOn: boolean) {
    const repository = new GatewayRepository()
    const { key = '', id = '' } = this.details.details ?? {}
    const isTurned = async () => {
      const { pgw_status } = await repository.getDetails(key, this.type)
      return (pgw_status === 1) === isOn
    }
    return repository.turn(key, String(id), isOn).catch(ignoreIfMade(isTurned))
  }

  /** Shows the state and has the host update its copy. The page stays open even if the host can't. */
  #show(isActive: boolean) {
    this.isActive.value = isActive
    void new PlatformConnection().getData('update_payment_setting_status')
  }
}
