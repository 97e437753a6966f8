/*
 * Reads the online transactions, either as a list or one at a time, and turns each JSON reply into
 * a plain object. The types come from the reader functions, so a field added to a reader appears
 * in its type as well. Both requests fail when the reply lacks its data, and both readers insist
 * on an amount.
 */
import { AccountingClient, byCode } from '../../../common/api/accounting_client'
import { mainService } from '../../../common/api/addresses'
import { throwMissing } from '../../../common/api/api_failure'
import type { JsonFields } from '../../../common/api/json_fields'
import { paymentRequest } from '../payment_request'

export type Transaction = ReturnType<typeof readTransaction>
export type TransactionDetails = ReturnType<typeof readTransactionDetails>

/** Loads the payments that customers have made through the gateways. */
export class TransactionRepository {
  /** Loads one page, or all transactions of a name or number. */
  getTransactions(query: { limit: number; offset: number } | { q: string }): Promise<Transaction[]> {
    // An empty list is a valid answer, such as a page after the last transaction. Only a reply
    // without the list counts as missing.
    return paymentRequest(
      () => AccountingClient.get(mainService`v2/accounting/reports/online-transactions`, query, byCode),
      reply => reply.list('data', readTransaction) ?? throwMissing(),
    )
  }

  getDetails(id: string): Promise<TransactionDetails> {
    return paymentRequest(
      () => AccountingClient.get(mainService`v2/accounting/reports/online-transactions/${id}`, {}, byCode),
      reply => reply.object('data', readTransactionDetails) ?? throwMissing(),
    )
  }
}

/**
 * A missing amount throws, so it can't pass for a payment of 0. Name and number fall back to an
 * empty text, while the remaining fields stay undefined for the caller to handle.
 */
function readTransaction(transaction: JsonFields) {
  return {
    id: transaction.int('id'),
    amount: transaction.real('amount') ?? throwMissing(),
    contact_name: transaction.text('contact_name') ?? '',
    contact_mobile: transaction.text('contact_mobile') ?? '',
    /** The day of the payment. */
    entry_at: transaction.text('entry_at'),
    entry_at_timestamp: transaction.text('entry_at_timestamp'),
    reconciled: transaction.bool('reconciled'),
    account_icon: transaction.text('account_icon'),
  }
}

/**
 * Treats the amount as strictly as the list does. The contact as a whole may be missing, so
 * callers have to check it before they read its name.
 */
function readTransactionDetails(transaction: JsonFields) {
  return {
    id: transaction.int('id'),
    amount: transaction.real('amount') ?? throwMissing(),
    created_at: transaction.text('created_at'),
    editable: transaction.bool('editable'),
    /** True for a payment in instalments, even if `emi_month` is empty. */
    isEmi: transaction.has('emi_month'),
    source_type: transaction.text('source_type'),
    debit_account_name: transaction.text('debit_account_name'),
    credit_account_icon: transaction.text('credit_account_icon'),
    contact_details: transaction.object('contact_details', readContactDetails),
  }
}

const readContactDetails = (contact: JsonFields) => ({
  name: contact.text('name') ?? '',
  mobile: contact.text('mobile') ?? '',
  pro_pic: contact.text('pro_pic'),
})
