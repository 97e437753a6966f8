import { Owner } from '../host/owner'
import { ApiFailure, failureText, isOffline, isOutcomeUnknown, OwnerSignedOut } from './api_failure'
import { JsonFields } from './json_fields'
import { knownFailures } from './known_failures'
import { TokenRenewal } from './token_renewal'

/**
 * Returns a function that sends the requests of the books and of digital payments. `failure` is the text for
 * all failures that the reply doesn't explain, except for a missing network and a change that hung.
 *
 *     const request = accountingRequest(knownFailures.genericBn)
 *     const icons = await request(
 *       () => AccountingClient.get(accounting`icons`, {}, byCode),
 *       reply => reply.list('data', readIcon),
 *     )
 */
export function accountingRequest(failure: string) {
  /**
   * Returns what `read` finds in a reply whose `code` is in `codes` or missing. Any other reply throws its
   * `message`. Without `read`, returns the reply itself. With 'any', the caller checks the code.
   */
  return async <Value = JsonFields>(
    call: () => Promise<unknown>,
    read: (reply: JsonFields) => Value | undefined = reply => reply as Value,
    codes: readonly number[] | 'any' = [200],
  ): Promise<Value> => {
    let message: string | undefined
    let cause: unknown
    try {
      const reply = new JsonFields(await retryAfterRenewal(call))
      const value = read(reply)
      const code = reply.int('code')
      const isAccepted = code === undefined || codes === 'any' || codes.includes(code)
      if (value !== undefined && isAccepted) return value
      message = reply.text('message')
    } catch (error) {
      console.error(error)
      if (isOffline(error) || isOutcomeUnknown(error) || error instanceof OwnerSignedOut) throw error
      cause = error
    }
    throw new ApiFailure(message || failure, { cause })
  }
}

/** If another request is renewing the token, waits for the new token and calls again. */
async function retryAfterRenewal(call: () => Promise<unknown>): Promise<unknown> {
  const owner = Owner.current
  const renewals = TokenRenewal.of(owner)
  const renewedMeanwhile = renewals.watch()
  for (;;) {
    try {
      return await call()
    } catch (error) {
      if (failureText(error) !== knownFailures.renewalUnderWay) throw error
      const renewal = (await renewals.running) ?? renewedMeanwhile()
      owner.assertSignedIn()
      if (renewal !== 'renewed') throw error
    }
  }
}
