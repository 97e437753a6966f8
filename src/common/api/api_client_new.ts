import { Constants } from '../formats/constants'
import { ApiFailure } from './api_failure'
import { codeOf } from './normal_response'
import { type Fields, formOf } from './request_fields'
import type { Body, Request } from './send'
import { sendSigned } from './signed_request'
import { accountingStatuses, outcomeOf } from './status_tables'
import { type Renewal, TokenRenewal } from './token_renewal'

interface Judged {
  /** Whether the HTTP status decides, or the code in the reply. */
  isStatusCodeCheck?: boolean
  /** For callers with several requests at once: "Refresh In Progress" in place of the repeat, which they do later. */
  delayedRefresh?: boolean
}

/** For requests whose outcome stands in the reply's `code`, not in the HTTP status. */
export const byCode: Judged = { isStatusCodeCheck: false }

/**
 * The accounting and payment data layers' way to the back-end. Each call gives the decoded reply, or nothing, or fails
 * (see `failureText`): with `Constants.internetError` when the phone has no network, and with
 * `Constants.refreshInProgress` when it should be tried again later.
 */
export class ApiClientNew {
  /** True while a renewal runs that this client has started. */
  static isJWTRefreshing = false

  static get(url: string, query?: Fields, judged: Judged = {}): Promise<unknown> {
    return call({ method: 'GET', url, query }, judged)
  }

  /** The query comes before the body: fields given second travel in the URL. */
  static post(url: string, query?: Fields, body?: Body, judged: Pick<Judged, 'isStatusCodeCheck'> = {}) {
    return call({ method: 'POST', url, query, body }, judged)
  }

  static put(url: string, body?: Body): Promise<unknown> {
    return call({ method: 'PUT', url, body }, byCode)
  }

  static delete(url: string): Promise<unknown> {
    return call({ method: 'DELETE', url }, byCode)
  }

  static upload(url: string, fields: Fields): Promise<unknown> {
    return call({ method: 'POST', url, body: formOf(fields) }, byCode)
  }

  static uploadNew(url: string, fields: Fields, query?: Fields): Promise<unknown> {
    return call({ method: 'POST', url, query, body: formOf(fields) }, {})
  }
}

async function call(request: Request, judged: Judged, isRepeat = false): Promise<unknown> {
  const settledMeanwhile = TokenRenewal.watch()
  const reply = await sendSigned(request)
  const status = (judged.isStatusCodeCheck ?? true) ? reply.status : codeOf(reply.body)
  if (status !== 401) return outcomeOf(accountingStatuses, status, reply)
  if (isRepeat) throw new ApiFailure(Constants.genericError)
  const renewal = settledMeanwhile() ?? (await renew(judged))
  if (renewal === 'refused') throw new ApiFailure(Constants.refreshInProgress)
  return renewal === 'renewed' ? call(request, judged, true) : undefined
}

async function renew({ delayedRefresh }: Judged): Promise<Renewal> {
  if (ApiClientNew.isJWTRefreshing) throw new ApiFailure(Constants.refreshInProgress)
  ApiClientNew.isJWTRefreshing = !TokenRenewal.running
  try {
    const renewal = await TokenRenewal.join()
    if (renewal === 'renewed' && delayedRefresh) throw new ApiFailure(Constants.refreshInProgress)
    return renewal
  } finally {
    ApiClientNew.isJWTRefreshing = false
  }
}
