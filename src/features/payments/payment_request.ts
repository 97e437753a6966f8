import { accountingRequest } from '../../common/api/accounting_request'
import type { JsonFields } from '../../common/api/json_fields'

/** What the payment pages say of a failure that explains itself no better. */
export const paymentFailure = 'কিছু একটা সমস্যা হয়েছে'

/** How every payment page asks the back-end. */
export const paymentRequest = accountingRequest(paymentFailure)

/** The same for a change. Some parts of the back-end answer one that they have taken with 201. */
export const paymentChange = <Value = JsonFields>(
  call: () => Promise<unknown>,
  read?: (reply: JsonFields) => Value | undefined,
): Promise<Value> => paymentRequest(call, read, [200, 201])
