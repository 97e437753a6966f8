import type { Customer } from '../counter/customers.ts'
import { localTime, startOfDay } from '../local_time.ts'
import { tileAddress } from '../pictures.ts'
import { notFound } from '../refuse.ts'
import type { Routes } from '../routes.ts'

/** A payment that a customer made through a gateway. */
export interface OnlineTransaction {
  id: number
  amount: number
  at: number
  customer: Customer | undefined
  gateway: string
  source: 'qr_payment' | 'payment_link'
  emiMonth: number | null
  isReconciled: boolean
}

const successful = { code: 200, message: 'Successful' }
const [day, hour] = [24 * 3600_000, 3600_000]

/**
 * Returns 40 transactions until yesterday, four a day, so that a page of the list ends in the middle of a
 * day.
 */
export function firstTransactions(customers: readonly Customer[]): OnlineTransaction[] {
  const morning = startOfDay(Date.now()) + 9.5 * hour
  return Array.from({ length: 40 }, (_, age) => {
    const id = 40 - age
    return {
      id,
      amount: 150 + ((id * 370) % 4100) + (id % 5 === 0 ? 0.5 : 0),
      at: morning - (1 + Math.floor(age / 4)) * day + (3 - (age % 4)) * 3 * hour,
      customer: id % 9 === 0 ? undefined : customers[id % customers.length],
      gateway: id % 2 === 0 ? 'SSL' : 'Bkash',
      source: id % 3 === 0 ? 'qr_payment' : 'payment_link',
      emiMonth: id % 8 === 0 ? 6 : null,
      isReconciled: id % 4 === 0,
    }
  })
}

/** Adds a payment that a customer has just made with a bank's QR code. */
export function addQrPayment(
  transactions: OnlineTransaction[],
  payment: Pick<OnlineTransaction, 'amount' | 'customer' | 'gateway'>,
) {
  const id = transactions.length + 1
  transactions.unshift({
    ...payment,
    id,
    at: Date.now(),
    source: 'qr_payment',
    emiMonth: null,
    isReconciled: false,
  })
}

export const transactionRoutes: Routes = {
  'GET v2/accounting/reports/online-transactions': ({ query }, { transactions }) => {
    const wanted = query.get('q')?.toLowerCase()
    const offset = Number(query.get('offset') ?? 0)
    const found =
      wanted === undefined
        ? transactions.slice(offset, offset + Number(query.get('limit') ?? 15))
        : transactions.filter(({ customer }) =>
            [customer?.name, customer?.phone].some(text => text?.toLowerCase().includes(wanted)),
          )
    return { ...successful, data: found.map(inList) }
  },

  'GET v2/accounting/reports/online-transactions/:id': ({ params }, { transactions }) => {
    const transaction = transactions.find(({ id }) => String(id) === params.id) ?? notFound('Transaction')
    const { customer, gateway, at, source, emiMonth, isReconciled } = transaction
    return {
      ...successful,
      data: {
        ...amounts(transaction),
        created_at: localTime(at),
        source_type: source,
        emi_month: emiMonth,
        editable: !isReconciled,
        debit_account_name: gateway,
        credit_account_icon: tileAddress(gateway, 64, 64, 'account_balance'),
        contact_details: customer
          ? { id: customer.id, name: customer.name, mobile: customer.phone, pro_pic: customer.image }
          : null,
      },
    }
  },
}

function inList(transaction: OnlineTransaction) {
  const { customer, gateway, at, isReconciled } = transaction
  return {
    ...amounts(transaction),
    contact_name: customer?.name ?? null,
    contact_mobile: customer?.phone ?? null,
    entry_at: localTime(at).slice(0, 10),
    entry_at_timestamp: localTime(at),
    reconciled: isReconciled,
    account_icon: tileAddress(gateway, 64, 64, 'account_balance'),
  }
}

function amounts({ id, amount }: OnlineTransaction) {
  const charge = Math.round(amount * 2) / 100
  return { id, amount, amount_cleared: amount - charge, interest: 0, bank_transaction_charge: charge }
}
