import type { Owner } from '../host/owner'
import { PlatformConnection } from '../host/platform_connection'
import { PreferenceRepository } from '../host/preferences/preference_repository'
import { accountService } from './addresses'
import { OwnerHasLeft } from './api_failure'
import { codeOf, readEnvelope } from './envelope'
import { JsonFields } from './json_fields'
import { sendSigned } from './signed_request'
import { accountingStatuses, outcomeOf } from './status_tables'

/** `unchanged`: the back-end neither refused nor gave a token. */
export type Renewal = 'renewed' | 'unchanged'

type Answer = ReturnType<typeof readRenewal>
type AskForToken = (owner: Owner) => Promise<Answer | 'refused'>

/** How one owner's token is renewed: once at a time in the whole module. */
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
   * Joins the renewal that runs or starts one, which asks for the token in its own way. A refusal means that the owner
   * has to sign in again: what belongs to him goes, the host logs him out, and `OwnerHasLeft` ends all that he asked.
   */
  join(askForToken: AskForToken = askAccounts): Promise<Renewal> {
    this.#running ??= this.#renew(askForToken).finally(() => {
      this.#running = undefined
    })
    return this.#running
  }

  /**
   * Call it before a request takes its token. The function it gives tells, when the request was answered 401, whether
   * that token has been renewed meanwhile.
   */
  watch(): () => Renewal | undefined {
    const before = this.#renewed
    return () => (this.#renewed === before ? undefined : 'renewed')
  }

  async #renew(askForToken: AskForToken): Promise<Renewal> {
    const answer = await askForToken(this.owner)
    if (answer !== 'refused' && (answer.code !== 200 || !answer.token)) return 'unchanged'
    const host = new PlatformConnection()
    // Whom the host has signed in meanwhile must neither get this token nor be logged out.
    await host.getData('get_user_id')
    this.owner.insist()
    if (answer === 'refused') {
      host.logout()
      throw new OwnerHasLeft()
    }
    // Sent before anyone can ask the host for its token again; its answer doesn't matter.
    host.navigateWithData('update_jwt', answer.token!)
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
  const reply = await sendSigned({ method: 'GET', url: tokenRenewalUrl() }, owner)
  // A refusal counts with its status alone: what stands before the service may send no code.
  const code = reply.status === 401 ? 401 : codeOf(reply.body)
  return code === 401 ? 'refused' : readRenewal(outcomeOf(accountingStatuses, code, reply))
}
