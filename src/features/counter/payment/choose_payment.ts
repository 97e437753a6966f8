import Big from 'big.js'
import { openScreen } from '../../../app/open_screen'
import { ownCodeGateway } from '../../payments/payment_codes/code_gateway'
import { chooseCodeGateway } from '../../payments/payment_codes/gateway_sheet'
import { KeptSellSettings } from '../../settings/data/kept_sell_settings'
import type { Payment } from './payment'
import { PaymentOption } from './payment_option'

interface ChosenPayment extends Payment {
  /** Somebody has to owe or to pay it. */
  needsCustomer: boolean
}

/** What a way to pay makes of the amount that was typed; nothing when the owner has left it again. */
export async function choosePayment(
  option: PaymentOption,
  received: number,
  due: number,
): Promise<ChosenPayment | undefined> {
  switch (option) {
    case PaymentOption.cash:
      return { amount: received, method: 'cod', needsCustomer: due > received }
    case PaymentOption.dueBook: {
      // What was typed goes on the book.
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

/** By the code of a bank, which is made for the order, or by that of the shop's own wallet, which is paid at once. */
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

/** Whether the shop has uploaded the code of its own wallet. */
async function hasOwnCode(): Promise<boolean> {
  return (await new KeptSellSettings().get())?.has_qr_code === 1
}
