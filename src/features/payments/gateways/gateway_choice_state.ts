import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import type { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { GatewayChoiceRepository, type SelectableGateway } from '../data/gateway_choice_repository'
import { openHotlineSheet } from '../parts/hotline_sheet'
import { PaymentFailures } from '../parts/payment_failures'
import { askForDocuments } from './required_documents_sheet'

/** Gateways whose terms open without the list of required documents. */
const withoutDocuments = ['mtb', 'bkash', 'aamarpay']

/**
 * The state of the page with the gateways that the owner can apply for. Each has its own required documents
 * and terms.
 */
export class GatewayChoiceState {
  readonly gateways: Loaded<SelectableGateway[]>
  readonly #repository = new GatewayChoiceRepository()
  readonly #asking: OneChange

  constructor(private readonly page: Handle) {
    const failures = new PaymentFailures(page)
    this.gateways = failures.loaded(() => this.#repository.getGateways())
    this.#asking = new OneChange({ isCancellable: true, onFailure: failures.showAndLeave })
  }

  select = async ({ key: gatewayKey }: SelectableGateway) => {
    if (gatewayKey === 'shurjopay') return openHotlineSheet()
    const data = await this.#asking.run(() => this.#repository.getDocuments(gatewayKey))
    if (!data || !this.page.isOnTop) return
    const isReady = withoutDocuments.includes(gatewayKey) || (await askForDocuments(data.required_documents))
    if (isReady) openScreen('ScreenTermsAndConditions', { url: data.terms_and_condition, gatewayKey })
  }
}
