import { Owner } from '../host/owner'
import { PlatformConnection } from '../host/platform_connection'
import { PreferenceRepository } from '../host/preferences/preference_repository'
import { toasts } from '../ui/toasts/toasts'
import { hasNoReply } from './api_failure'
import { HostToken } from './host_token'
import { isJsonObject } from './json_fields'
import { network } from './network'
import { atBackEnd } from './phone_clock'
import { StoredTokenClient } from './stored_token_client'
import { readRenewal, TokenRenewal, tokenRenewalUrl } from './token_renewal'

/** The token that is stored on the phone, which `StoredTokenClient` sends. */
export class StoredToken {
  /**
   * Returns true if there is a valid token. Renews an expired one. Without any token, the host logs the
   * owner out.
   */
  static async ensureValid(): Promise<boolean> {
    const owner = Owner.current
    const token = (await PreferenceRepository.getUserJWT()) || (await HostToken.get())
    if (owner.hasSignedOut) return false
    if (token) return StoredToken.isValid(token) || renewToken(owner)
    void new PlatformConnection().sendSignal('logout_from_app')
    return false
  }

  /** Returns true if the token is valid for another 5 seconds. False if it can't be read. */
  static isValid(token: string, now = atBackEnd(Date.now())): boolean {
    try {
      const end = endOf(token)
      return Number.isInteger(end) && Number(end) * 1000 - now >= 5000
    } catch {
      return false
    }
  }
}

/** Returns the token's expiry time, in seconds since 1970. */
function endOf(token: string): unknown {
  const [, payload = '', signature, ...rest] = token.split('.')
  if (signature === undefined || rest.length > 0) return undefined
  const bytes = atob(payload.replaceAll('-', '+').replaceAll('_', '/'))
  const claims: unknown = JSON.parse(
    new TextDecoder().decode(Uint8Array.from(bytes, byte => byte.charCodeAt(0))),
  )
  return isJsonObject(claims) ? claims.exp : undefined
}

async function renewToken(owner: Owner): Promise<boolean> {
  try {
    if (!(await network.check())) return false
    owner.assertSignedIn()
    if ((await TokenRenewal.of(owner).join(askWithStoredToken)) !== 'renewed') return false
    toasts.showWarning('jwt refresh Success')
    return true
  } catch (error) {
    if (hasNoReply(error) && !owner.hasSignedOut) throw error
    return false
  }
}

async function askWithStoredToken() {
  return readRenewal(await StoredTokenClient.get(tokenRenewalUrl(), true))
}
