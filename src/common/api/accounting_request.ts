import { Owner } from '../host/owner'
import { ApiFailure, failureText, isOffline, OwnerHasLeft } from './api_failure'
import { JsonFields } from './json_fields'
import { knownFailures } from './known_failures'
import { TokenRenewal } from './token_renewal'

/**
 * How the accounting book and the payment pages ask the back-end. The given text stands for every failure that the
 * reply itself doesn't explain; only a missing network is told as such.
 *
 *     const request = accountingRequest(knownFailures.genericBn)
 *     const icons = await request(
 *       () => AccountingClient.get(accounting`icons`, {}, byCode),
 *       reply => reply.list('data', readIcon),
 *     )
 */
export function accountingRequest(failure: string) {
  /**
   * Takes a reply whose `code` is among `codes` or absent, and in which `read` finds something. Any other fails with its
   * `message`. A change needs no `read`. With `any` the caller judges the code himself.
   */
  return async <Value = JsonFields>(
    call: () => Promise<unknown>,
    read: (reply: JsonFields) => Value | undefined = reply => reply as Value,
    codes: readonly number[] | 'any' = [200],
  ): Promise<Value> => {
    let message: string | undefined
    let cause: unknown
    try {
      const reply = new JsonFields(await whileTokenIsRenewed(call))
      const value = read(reply)
      const code = reply.int('code')
      const isAccepted = code === undefined || codes === 'any' || codes.includes(code)
      if (value !== undefined && isAccepted) return value
      message = reply.text('message')
    } catch (error) {
      console.error(error)
      if (isOffline(error) || error instanceof OwnerHasLeft) throw error
      cause = error
    }
    throw new ApiFailure(message || failure, { cause })
  }
}

/** Calls again once the renewal that another request has started is through, unless it brought no token. */
async function whileTokenIsRenewed(call: () => Promise<unknown>): Promise<unknown> {
  const owner = Owner.current
  const renewals = TokenRenewal.of(owner)
  const renewedMeanwhile = renewals.watch()
  for (;;) {
    try {
      return await call()
    } catch (error) {
      if (failureText(error) !== knownFailures.renewalUnderWay) throw error
      const renewal = (await renewals.running) ?? renewedMeanwhile()
      owner.insist()
      if (renewal !== 'renewed') throw error
    }
  }
}
