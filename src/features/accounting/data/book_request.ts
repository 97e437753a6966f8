import { AccountingClient, byCode } from '../../../common/api/accounting_client'
import { accountingRequest } from '../../../common/api/accounting_request'
import type { JsonFields } from '../../../common/api/json_fields'
import { knownFailures } from '../../../common/api/known_failures'

/**
 * Functions that send the requests of the books. They differ only in the error text for a failure that the
 * reply doesn't explain.
 */
export const bookRequest = accountingRequest(knownFailures.generic)
export const bookRequestBn = accountingRequest(knownFailures.genericBn)
export const postRequest = accountingRequest('Something went wrong')

/**
 * The codes of regular replies, including refusals. If a request accepts all of them, its caller has
 * to check the code.
 */
export const anyCode = [200, 201, 403]

export const getFromBook = getWith(bookRequest)
export const getFromBookBn = getWith(bookRequestBn)

function getWith(request: typeof bookRequest) {
  return <Value>(
    url: string,
    read: (reply: JsonFields) => Value | undefined,
    codes?: readonly number[],
  ): Promise<Value> => request(() => AccountingClient.get(url, {}, byCode), read, codes)
}
