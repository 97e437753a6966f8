import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { PaymentFailures } from '../parts/payment_failures'
import type { CodeGateway } from './code_gateway'
import { PaymentCodeRepository } from './payment_code_repository'

/** The payment of a placed order by a bank's code. */
export interface CodePayment {
  gateway: CodeGateway
  amount: number
  orderId: string
  customer: Payer
  /** Ends the sale, and returns to the counter or to the order that was edited. */
  endSale: () => Promise<void>
}

interface Payer {
  id?: string
  name?: string
  image?: string
  phoneNumber?: string
}

/**
 * Requests a code and shows it, unless `isAwaited` returns false by then. Resolves with false if there is no
 * code. After a failure the order stays placed, and the code can be requested again. "Back" in the failure's
 * dialog leaves `page`.
 */
export async function openPaymentCode(
  payment: CodePayment,
  page: Handle<unknown>,
  isAwaited = () => page.isOpen,
): Promise<boolean> {
  try {
    const code = await new PaymentCodeRepository().makeCode(payment)
    if (isAwaited()) openScreen('QRDetails', { ...payment, code })
    return true
  } catch (error) {
    if (isAwaited()) new PaymentFailures(page).showAndLeave(error)
    return false
  }
}
