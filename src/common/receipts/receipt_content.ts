import Big from 'big.js'
import { realText } from '../api/json_text'
import { roundToPaisa } from '../formats/amounts'
import { receiptTime } from '../formats/date_texts'
import { sum } from '../formats/decimals'
import type { Receipt, SoldProduct } from './receipt'

/** A line of a receipt, which thermal printers and terminals print in different ways. */
export type ReceiptLine =
  | { kind: 'text'; text: string; isCentered?: boolean; look?: 'shop' | 'order' }
  | { kind: 'separator' }
  | { kind: 'item'; name: string; quantity: number; price: string; amount: string }
  | { kind: 'amount'; label: string; value: string }

export interface ReceiptContent {
  heading: ReceiptLine[]
  body: ReceiptLine[]
  closing: ReceiptLine[]
}

const separator: ReceiptLine = { kind: 'separator' }

/** Returns the lines of a receipt from top to bottom. Lines without a value are left out. */
export function receiptContent(data: Receipt, time = receiptTime()): ReceiptContent {
  const { partner, customer } = data
  return {
    heading: [
      ...text('', partner.name, { isCentered: true, look: 'shop' }),
      ...text('Phone: ', partner.mobile, { isCentered: true }),
      ...text('Address: ', partner.address, { isCentered: true }),
    ],
    body: [
      ...text('', time),
      ...text('Order Id #', data.orderId, { look: 'order' }),
      separator,
      ...(customer
        ? [...text('Customer: ', customer.name), ...text('Phone: ', customer.phoneNumber), separator]
        : []),
      ...data.products.map(item),
      separator,
      ...amounts(data),
      separator,
    ],
    closing: [
      ...text('', 'Powered By Ledgrin', { isCentered: true }),
      ...text('', 'ডিজিটাল ব্যবসার সহজ সমাধান', { isCentered: true }),
    ],
  }
}

function amounts(data: Receipt): ReceiptLine[] {
  const { totalAmount, paidAmount } = data
  const delivery = Math.max(data.deliveryCharge ?? 0, 0)
  const vat = data.isVatApplied ? roundToPaisa(data.vatAmount ?? 0) : 0
  const discount = roundToPaisa(discountOf(data, vat + delivery))
  const subTotal = roundToPaisa(roundToPaisa(totalAmount) + discount - (vat + delivery))
  const change = roundToPaisa(paidAmount - totalAmount)
  return [
    { kind: 'amount', label: 'Sub Total', value: realText(subTotal) },
    ...(delivery > 0 ? [amount('Delivery Charge', delivery)] : []),
    ...(data.isVatApplied ? [amount('Vat', vat)] : []),
    amount('Discount', discount),
    separator,
    amount('Total', totalAmount),
    separator,
    amount('Paid', paidAmount),
    ...(change > 0 ? [amount('Change', change)] : []),
    ...(change < 0 ? [amount('Due', -change)] : []),
  ]
}

/**
 * Returns the discount to print. It includes the promo only if the total does: an edited order loses its
 * promo. If rounding has left a difference of up to 0.02, the discount is changed so that the rows add up.
 */
function discountOf({ products, totalAmount, discount, promo = 0 }: Receipt, vatAndDelivery: number): number {
  const goods = roundToPaisa(sum(products.map(amountOf)).toNumber())
  const left = roundToPaisa(goods + vatAndDelivery - roundToPaisa(totalAmount))
  const gap = (amount: number) => roundToPaisa(Math.abs(left - amount))
  const billed = gap(discount + promo) < gap(discount) ? discount + promo : discount
  return billed > 0 && gap(billed) <= 0.02 ? left : billed
}

function text(
  prefix: string,
  value: string | undefined,
  look: Omit<ReceiptLine & { kind: 'text' }, 'kind' | 'text'> = {},
): ReceiptLine[] {
  return value ? [{ kind: 'text', text: prefix + value, ...look }] : []
}

function item(product: SoldProduct): ReceiptLine {
  const { productName = '', quantity = 0, price } = product
  const amount = twoDecimals(amountOf(product).toNumber())
  return { kind: 'item', name: productName, quantity, price: twoDecimals(price), amount }
}

const amountOf = ({ quantity = 0, price = 0 }: SoldProduct) => new Big(price).times(quantity)

function amount(label: string, value: number | undefined): ReceiptLine {
  return { kind: 'amount', label, value: twoDecimals(value) }
}

function twoDecimals(value = 0) {
  return roundToPaisa(value).toFixed(2)
}
