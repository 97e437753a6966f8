import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import type { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import type { GatewayDetails } from '../data/gateway_details'
import { GatewayRepository, type PaymentService, type PaymentServices } from '../data/gateway_repository'
import { openHotlineSheet } from '../parts/hotline_sheet'
import { PaymentFailures } from '../parts/payment_failures'

/** The state of the page with the payment services. Each service opens its own page. */
export class ServicesState {
  readonly services: Loaded<PaymentServices>
  readonly #repository = new GatewayRepository()
  readonly #asking: OneChange

  constructor(
    private readonly page: Handle,
    /** True if the owner already has accounts at gateways and only enters their credentials. */
    private readonly isConfigure: boolean,
  ) {
    const failures = new PaymentFailures(page)
    this.services = failures.loaded(() => this.#load())
    this.#asking = new OneChange({ isCancellable: true, onFailure: failures.show })
  }

  open = async (gateway: PaymentService) => {
    const { key, id, type, name_bn } = gateway
    if (key === 'shurjopay') return openHotlineSheet()
    if (this.isConfigure) {
      const account = { title: name_bn, gatewayKey: key, gatewayId: String(id ?? '') }
      const end = await openScreen('ScreenStoreConfiguration', account).result
      if (end === 'saved') await openScreen('ScreenPaymentServiceList', { isConfigure: false }).result
      if (end) await this.services.load()
      return
    }
    const details = await this.#asking.run(() => this.#repository.getDetails(key, type))
    if (!details || !this.page.isOnTop) return
    await openDetails(details, type, key).result
    // The owner may have applied there, or turned the service on or off.
    await this.services.load()
  }

  async #load(): Promise<PaymentServices> {
    const services = await this.#repository.getServices()
    if (!this.isConfigure) return services
    // The last gateway has no credentials to enter.
    return { ...services, payment_gateway_list: services.payment_gateway_list.slice(0, -1) }
  }
}

function openDetails(details: GatewayDetails, type: string, gatewayKey: string): Handle {
  if (details.pgw_status !== undefined)
    return openScreen('MerchantAfterActivatedDetailsView', { details, type })
  if (details.status === 'completed') return openScreen('MtbDetailsView', { details })
  return openScreen('MerchantDetailsView', { details, type, gatewayKey })
}
