import { Owner } from '../host/owner'
import { PlatformConnection } from '../host/platform_connection'
import { PreferenceRepository } from '../host/preferences/preference_repository'
import { ToastUtils } from '../ui/toasts/toast_utils'
import { ApiClient } from './api_client'
import { JwtRepositoryNew } from './jwt_repository_new'
import { readJWTResponse } from './jwt_response'
import { JwtUtils } from './jwt_utils'
import { NetworkChecker } from './network_checker'
import { withoutHaste } from './phone_clock'
import { TokenRenewal, tokenRenewalUrl } from './token_renewal'

/** Makes sure of a valid token before one request of `ApiClient`. */
export class JwtRepository {
  /** Whether there is a token now. Without any the host logs the user out; one that has run out is renewed. */
  async getValidJWT(): Promise<boolean> {
    const owner = Owner.current
    const token = await this.getJwt()
    if (owner.hasLeft) return false
    if (token) return this.isTimeValidForJWT(token) || renewed(owner)
    new PlatformConnection().navigateWithoutData('logout_from_app')
    return false
  }

  /** The kept token, else the host's, else the empty text. */
  async getJwt(): Promise<string> {
    return (await PreferenceRepository.getUserJWT()) || (await JwtRepositoryNew.getValidJWT()) || ''
  }

  /** Whether the token holds for another 5 seconds. One that can't be read doesn't. */
  isTimeValidForJWT(token: string, now = withoutHaste(new Date()).getTime()): boolean {
    try {
      const { exp } = JwtUtils.parseJwt(token)
      return Number.isInteger(exp) && Number(exp) * 1000 - now >= 5000
    } catch {
      return false
    }
  }
}

async function renewed(owner: Owner): Promise<boolean> {
  try {
    if (!(await NetworkChecker.instance.check())) return false
    owner.insist()
    if ((await TokenRenewal.of(owner).join(askWithKeptToken)) !== 'renewed') return false
    ToastUtils.instance.showWarning('jwt refresh Success')
    return true
  } catch {
    return false
  }
}

async function askWithKeptToken() {
  return readJWTResponse(await ApiClient.get(tokenRenewalUrl(), true))
}
