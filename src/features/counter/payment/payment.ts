import type { CodeGateway } from '../../payments/payment_codes/code_gateway'

/**
 * As the back-end names them: cash, also in part or on the due book; a link that the host sends; an instalment sale
 * that the host runs; a bank's code for this order; the code of the shop's own wallet.
 */
export type PaymentMethod = 'cod' | 'payment_link' | 'emi' | 'qr_payment' | 'qr_code'

export interface Payment {
  amount: number
  method: PaymentMethod
  /** Whose code the customer pays by. */
  gateway?: CodeGateway
}

/** The customer has paid these by now, so that the order itself may follow later. */
export const isPaidAtOnce = ({ method }: Payment) => method === 'cod' || method === 'qr_code'
