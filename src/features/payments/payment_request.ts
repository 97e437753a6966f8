import { accountingRequest } from '../../common/api/accounting_request'

/** What the payment pages say of a failure that explains itself no better. */
export const paymentFailure = 'কিছু একটা সমস্যা হয়েছে'

/** How every payment page asks the back-end. */
export const paymentRequest = accountingRequest(paymentFailure)
