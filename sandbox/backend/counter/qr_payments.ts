/*
 * Lists the gateways for QR payments and makes a code for one order. A request is read, checked
 * against the gateways and the order, and then paid at once. The payment is recorded twice, on the
 * order and among the transactions, and the two must agree. All checks come before the first of
 * these steps, so a refused request records nothing.
 */
import { JsonFields } from '../../../src/common/api/json_fields.ts'
import { addQrPayment } from '../payments/transactions.ts'
import { tileAddress } from '../pictures.ts'
import { orRefuse, refuse } from '../refuse.ts'
import type { Routes } from '../routes.ts'

const gateways = [
  { name: 'Shapla Bank', name_bn: 'শাপলা ব্যাংক', method_name: 'shapla_bank' },
  { name: 'Doel Pay', name_bn: 'দোয়েল পে', method_name: 'doel_pay' },
]

/** Requests for payments by a QR code that a bank makes for one order. */
export const qrPayments: Routes = {
  'GET v1/partners/qr-payments/gateways': () => ({
    code: 200,
    message: 'Successful',
    gateway_list: gateways.map(gateway => ({
      ...gateway,
      asset: gateway.method_name,
      icon: tileAddress(gateway.name_bn, 100, 50, 'account_balance'),
    })),
  }),

  'POST v1/partners/qr-payments/generate-qr': (call, { orders, customers, transactions }) => {
    // A missing amount becomes 0 and is refused by the check below. A missing order id becomes
    // NaN, which equals no id.
    const { type, orderId, amount, method, payer } = orRefuse(() => {
      const fields = new JsonFields(call.json)
      return {
        type: fields.text('type'),
        orderId: Number(fields.text('type_id')),
        amount: fields.real('amount') ?? 0,
        method: fields.text('payment_method'),
        payer: fields.text('payer_id'),
      }
    })
    if (type !== 'pos_order') refuse('The selected type is invalid.')
    const gateway =
      gateways.find(({ method_name }) => method_name === method) ??
      refuse('The selected payment method is invalid.')
    const order = orders.find(orderId)
    // The payer must be the very customer of the order, compared by id without conversion.
    if (payer !== order.customerId) refuse('The selected payer id is invalid.')
    if (amount <= 0) refuse('The amount must be greater than 0.')
    // The simulated customer scans the code at once.
    orders.pay(order.id, amount, 'qr_payment')
    const customer = customers.find(({ id }) => id === payer)
    addQrPayment(transactions, { amount, customer, gateway: gateway.name })
    // The number at the end of the id is one more than the payments on the order: with one
    // payment, order 12 gives QR-12-2.
    return {
      code: 200,
      message: 'Successful',
      qr: {
        qr_code: `00020101021226${order.id}5303050540${amount}5802BD`,
        qr_id: `QR-${order.id}-${order.payments.length + 1}`,
        mtb_account_number: '0012-0310-004417',
      },
    }
  },
}
