import Big from 'big.js'
import { realText } from '../api/json_text'
import { toPaisa } from '../formats/amounts'
import { printTime } from '../formats/dates'
import type { Receipt } from './receipt'

/** What both printers put on paper, each in its own way. */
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

/** The receipt from the top down. A line whose value is missing is left out. */
export function receiptContent(data: Receipt, time = printTime()): ReceiptContent {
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
      ...data.products.map(product => item(product, data.isWholesale)),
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

/** What the goods cost before discount, VAT and delivery. */
function getSubTotal(data: Receipt): number {
  const vat = data.isVatApplied ? toPaisa(data.vatAmount ?? 0) : 0
  const discount = toPaisa(data.discount.discountAmount ?? 0)
  return toPaisa(toPaisa(data.totalAmount) + discount - (vat + deliveryCharge(data)))
}

function amounts(data: Receipt): ReceiptLine[] {
  const { totalAmount, paidAmount } = data
  const delivery = deliveryCharge(data)
  const change = toPaisa(paidAmount - totalAmount)
  return [
    { kind: 'amount', label: 'Sub Total', value: realText(getSubTotal(data)) },
    ...(delivery > 0 ? [amount('Delivery Charge', delivery)] : []),
    ...(data.isVatApplied ? [amount('Vat', data.vatAmount)] : []),
    amount('Discount', data.discount.discountAmount),
    separator,
    amount('Total', totalAmount),
    separator,
    amount('Paid', paidAmount),
    ...(change > 0 ? [amount('Change', change)] : []),
    ...(change < 0 ? [amount('Due', -change)] : []),
  ]
}

function text(
  prefix: string,
  value: string | undefined,
  look: Omit<ReceiptLine & { kind: 'text' }, 'kind' | 'text'> = {},
): ReceiptLine[] {
  return value === undefined ? [] : [{ kind: 'text', text: prefix + value, ...look }]
}

/** The price is the discounted one also on a wholesale receipt; only the amount follows the wholesale price. */
function item(product: Receipt['products'][number], isWholesale: boolean): ReceiptLine {
  const { productName = '', quantity = 0, discountedPrice = 0, wholeSalePrice = 0 } = product
  const amount = new Big(isWholesale ? wholeSalePrice : discountedPrice).times(quantity)
  return {
    kind: 'item',
    name: productName,
    quantity,
    price: twoDecimals(discountedPrice),
    amount: twoDecimals(amount.toNumber()),
  }
}

function amount(label: string, value: number | undefined): ReceiptLine {
  return { kind: 'amount', label, value: twoDecimals(value) }
}

function deliveryCharge(data: Receipt) {
  return Math.max(data.deliveryCharge ?? 0, 0)
}

function twoDecimals(value = 0) {
  return toPaisa(value).toFixed(2)
}
