import Big from 'big.js'
import { openScreen } from '../../../app/open_screen'
import { ownCodeGateway } from '../../payments/payment_codes/code_gateway'
import { chooseCodeGateway } from '../../payments/payment_codes/gateway_sheet'
import { CachedSellSettings } from '../../settings/data/cached_sell_settings'
import type { Payment } from './payment'
import { PaymentOption } from './payment_option'

interface ChosenPayment extends Payment {
  /** True if the sale needs a customer, who will owe or pay the amount. */
  needsCustomer: boolean
}

/** Turns the typed amount into a payment by the chosen option. Returns undefined if the owner cancels. */
export async function choosePayment(
  option: PaymentOption,
  received: number,
  due: number,
): Promise<ChosenPayment | undefined> {
  switch (option) {
    case PaymentOption.cash:
      return { amount: received, method: 'cod', needsCustomer: due > received }
    case PaymentOption.dueBook: {
      // The typed amount is what the customer will owe. The rest counts as paid.
      const paid = Math.max(0, new Big(due).minus(received).toNumber())
      return { amount: paid, method: 'cod', needsCustomer: true }
    }
    case PaymentOption.digital:
      return { amount: received, method: 'payment_link', needsCustomer: true }
    case PaymentOption.emi:
      return { amount: received, method: 'emi', needsCustomer: true }
    case PaymentOption.qr:
      return chooseCode(received)
  }
  return undefined
}

/** Lets the owner choose a bank's code, made for the order, or the shop's own code, which is paid at once. */
async function chooseCode(amount: number): Promise<ChosenPayment | undefined> {
  const gateway = await chooseCodeGateway()
  if (!gateway) return undefined
  if (gateway.asset !== ownCodeGateway.asset) {
    return { amount, method: 'qr_payment', gateway, needsCustomer: true }
  }
  const hasCode =
    (await hasOwnCode()) || (await openScreen('QRCodeSliderView', { isFromPayment: true }).result)
  const isPaid = hasCode && (await openScreen('QRCodeView', { amount }).result)
  return isPaid ? { amount, method: 'qr_code', needsCustomer: false } : undefined
}

/** Returns true if the shop has uploaded the code of its own wallet. */
async function hasOwnCode(): Promise<boolean> {
  return (await new CachedSellSettings().get())?.has_qr_code === 1
}
