import { accountingRequest } from '../../common/api/accounting_request'

/** How every payment page asks the back-end. */
export const paymentRequest = accountingRequest('কিছু একটা সমস্যা হয়েছে')
