import type { CodeGateway } from '../../payments/payment_codes/code_gateway'

/**
 * `cod`: cash, also in part or in the due book. `payment_link`: a link that the host sends. `emi`: an
 * instalment sale in the host. `qr_payment`: a bank's code for this order. `qr_code`: the code of the shop's
 * own wallet.
 */
export type PaymentMethod = 'cod' | 'payment_link' | 'emi' | 'qr_payment' | 'qr_code'

export interface Payment {
  amount: number
  method: PaymentMethod
  /** The bank or wallet whose code the customer scans. */
  gateway?: CodeGateway
}

/** Returns true if the customer has paid already, so that the order may be sent later. */
export const isPaidAtOnce = ({ method }: { method: string | undefined }) =>
  method === 'cod' || method === 'qr_code'
