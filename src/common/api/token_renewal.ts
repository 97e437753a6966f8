import { PlatformConnection } from '../host/platform_connection'
import { PreferenceRepository } from '../host/preferences/preference_repository'
import { accountService } from './addresses'
import { type JWTResponse, readJWTResponse } from './jwt_response'
import { codeOf } from './normal_response'
import { sendSigned } from './signed_request'
import { accountingStatuses, outcomeOf } from './status_tables'

/** `unchanged`: the back-end neither refused nor gave a token. */
export type Renewal = 'renewed' | 'refused' | 'unchanged'

/** The one renewal that may run in the whole module. */
export class TokenRenewal {
  static #running: Promise<Renewal> | undefined
  static #settled: { readonly renewal: Renewal } | undefined

  static get running() {
    return TokenRenewal.#running
  }

  /** Joins the renewal that runs or starts one, which asks for the token in its own way. */
  static join(askForToken: () => Promise<JWTResponse | 'refused'> = askAccounts): Promise<Renewal> {
    TokenRenewal.#running ??= renew(askForToken)
      .then(renewal => {
        if (renewal !== 'unchanged') TokenRenewal.#settled = { renewal }
        return renewal
      })
      .finally(() => {
        TokenRenewal.#running = undefined
      })
    return TokenRenewal.#running
  }

  /**
   * Call it before a request takes its token. The function it gives tells, when the request was answered 401, what
   * has become of that token meanwhile.
   */
  static watch(): () => Renewal | undefined {
    const before = TokenRenewal.#settled
    return () => (TokenRenewal.#settled === before ? undefined : TokenRenewal.#settled?.renewal)
  }
}

export const tokenRenewalUrl = () => accountService`v3/token/refresh`

async function renew(askForToken: () => Promise<JWTResponse | 'refused'>): Promise<Renewal> {
  const answer = await askForToken()
  if (answer === 'refused') return 'refused'
  if (answer.code !== 200 || !answer.token) return 'unchanged'
  // Sent before anyone can ask the host for its token again; its answer doesn't matter.
  new PlatformConnection().navigateWithData('update_jwt', answer.token)
  await PreferenceRepository.setUserJWT(answer.token)
  return 'renewed'
}

/** Refused means that the user has to sign in again: what belongs to him goes, and the host logs him out. */
async function askAccounts(): Promise<JWTResponse | 'refused'> {
  const reply = await sendSigned({ method: 'GET', url: tokenRenewalUrl() })
  // A refusal counts with its status alone: what stands before the service may send no code.
  const code = reply.status === 401 ? 401 : codeOf(reply.body)
  if (code !== 401) return readJWTResponse(outcomeOf(accountingStatuses, code, reply))
  new PlatformConnection().logout()
  return 'refused'
}
