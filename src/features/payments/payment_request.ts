import { accountingRequest } from '../../common/api/accounting_request'
import type { JsonFields } from '../../common/api/json_fields'

/** The message for failures of the payment pages that have no message of their own. */
export const paymentFailure = 'কিছু একটা সমস্যা হয়েছে'

/** Sends a request of the payment pages. */
export const paymentRequest = accountingRequest(paymentFailure)

/** Sends a change. Some parts of the back-end confirm changes with code 201 instead of 200. */
export const paymentChange = <Value = JsonFields>(
  call: () => Promise<unknown>,
  read?: (reply: JsonFields) => Value | undefined,
): Promise<Value> => paymentRequest(call, read, [200, 201])
