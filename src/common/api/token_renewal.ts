import type { Owner } from '../host/owner'
import { PlatformConnection } from '../host/platform_connection'
import { PreferenceRepository } from '../host/preferences/preference_repository'
import { accountService } from './addresses'
import { OwnerSignedOut } from './api_failure'
import { codeOf, readEnvelope } from './envelope'
import { sendWithHostToken } from './host_token_request'
import { JsonFields } from './json_fields'
import { accountingStatuses, outcomeOf } from './status_tables'

/** `unchanged`: the back-end has sent neither a new token nor a refusal. */
export type Renewal = 'renewed' | 'unchanged'

type Answer = ReturnType<typeof readRenewal>
type AskForToken = (owner: Owner) => Promise<Answer | 'refused'>

/** Renews the token of one owner. All requests of the module share one renewal. */
export class TokenRenewal {
  static readonly #byOwner = new WeakMap<Owner, TokenRenewal>()
  #running: Promise<Renewal> | undefined
  #renewed = 0

  static of(owner: Owner): TokenRenewal {
    const known = TokenRenewal.#byOwner.get(owner) ?? new TokenRenewal(owner)
    TokenRenewal.#byOwner.set(owner, known)
    return known
  }

  private constructor(private readonly owner: Owner) {}

  get running() {
    return this.#running
  }

  /**
   * Waits for the running renewal, or starts one with `askForToken`. After a refusal, the owner has to sign
   * in again: the owner's data is deleted, the host logs the owner out, and pending requests throw
   * `OwnerSignedOut`.
   */
  join(askForToken: AskForToken = askAccounts): Promise<Renewal> {
    this.#running ??= this.#renew(askForToken).finally(() => {
      this.#running = undefined
    })
    return this.#running
  }

  /**
   * Call this before a request gets its token. After a 401 reply, the returned function tells whether the
   * token was renewed in the meantime.
   */
  watch(): () => Renewal | undefined {
    const before = this.#renewed
    return () => (this.#renewed === before ? undefined : 'renewed')
  }

  async #renew(askForToken: AskForToken): Promise<Renewal> {
    const answer = await askForToken(this.owner)
    if (answer !== 'refused' && (answer.code !== 200 || !answer.token)) return 'unchanged'
    const host = new PlatformConnection()
    // Finds out whether another owner has signed in, who must not get this token or be logged out.
    await host.getData('get_user_id')
    this.owner.assertSignedIn()
    if (answer === 'refused') {
      void host.logout()
      throw new OwnerSignedOut()
    }
    // Not awaited, but sent before any request can ask the host for its token again.
    void host.sendData('update_jwt', answer.token!)
    await PreferenceRepository.setUserJWT(answer.token!)
    this.#renewed += 1
    return 'renewed'
  }
}

export const tokenRenewalUrl = () => accountService`v3/token/refresh`

export function readRenewal(json: unknown) {
  return { ...readEnvelope(json), token: new JsonFields(json).text('token') }
}

async function askAccounts(owner: Owner): Promise<Answer | 'refused'> {
  const reply = await sendWithHostToken({ method: 'GET', url: tokenRenewalUrl() }, owner)
  // A 401 reply may come from a server in front of the service, and then has no `code`.
  const code = reply.status === 401 ? 401 : codeOf(reply.body)
  return code === 401 ? 'refused' : readRenewal(outcomeOf(accountingStatuses, code, reply))
}
