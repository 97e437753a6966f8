import { openScreen } from '../../../app/open_screen'
import { type Handle, pageStack } from '../../../app/page_stack'
import { failureText, isOffline } from '../../../common/api/api_failure'
import { openFailureDialog } from '../../../common/ui/dialogs/failure_dialog'
import { LedgrinCommonUtil } from '../../../common/ui/dialogs/ledgrin_common_util'
import { Loaded } from '../../../common/ui/loaded'
import type { SaleCustomer } from '../../counter/cart/sale'
import type { GatewayList } from './gateway_list'
import { QRServiceRepository } from './qr_service_repository'

/** A payment of one placed order by a bank's code. */
export interface QRPayment {
  gateway: GatewayList
  amount: number
  orderId: string
  customer: SaleCustomer
  /** Whether the order was placed earlier and leads back to its details. */
  mode: '' | 'updateOrder'
}

export class QRCodeController {
  readonly #repository = new QRServiceRepository()

  /** No gateways when they can't be had; the user has been told why. */
  getQrGateway(sheet: Handle<unknown>): Loaded<GatewayList[]> {
    const none = (error: unknown) => {
      tellWhy(error)
      return []
    }
    const ask = () => this.#repository.getQRServiceListData()
    return new Loaded(sheet, ask, { onFailure: none, onOffline: none })
  }

  /**
   * Has the code made and shows it, unless nobody awaits it any more. Whatever fails, the order stands, and the code
   * can be asked for again; the way "back" of the message leaves the given page.
   */
  async getQRCode(payment: QRPayment, page: Handle<unknown>, isAwaited = () => page.isOpen): Promise<void> {
    try {
      const { orderId, amount, gateway, customer } = payment
      const qr = await this.#repository.generateQr({ orderId, amount, gateway, customerId: customer.id })
      if (isAwaited()) openScreen('QRDetails', { ...payment, qr })
    } catch (error) {
      if (isAwaited()) tellWhy(error, () => pageStack.leave(page, 1))
    }
  }
}

function tellWhy(error: unknown, onBack?: () => void) {
  if (isOffline(error)) LedgrinCommonUtil.showNoInternetDialog()
  else openFailureDialog({ message: failureText(error), closeIconSize: 18, onBack })
}
