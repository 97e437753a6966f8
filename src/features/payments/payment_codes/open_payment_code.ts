import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { PaymentFailures } from '../parts/payment_failures'
import type { CodeGateway } from './code_gateway'
import { PaymentCodeRepository } from './payment_code_repository'

/** A payment of one placed order by a bank's code. */
export interface CodePayment {
  gateway: CodeGateway
  amount: number
  orderId: string
  customer: Payer
  /** Ends the sale, and leads back to where it began. */
  endSale: () => Promise<void>
}

interface Payer {
  id?: string
  name?: string
  image?: string
  phoneNumber?: string
}

/**
 * Has the code made and shows it, unless nobody awaits it any more. Whatever fails, the order stands, and the code can be
 * asked for again; the way "back" of the message leaves the given page. False when there is no code.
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
    if (isAwaited()) new PaymentFailures(page).ofPage(error)
    return false
  }
}
