import { PlatformConnection } from '../host/platform_connection'
import { PreferenceRepository } from '../host/preferences/preference_repository'
import { ToastUtils } from '../ui/toasts/toast_utils'
import { ApiClient } from './api_client'
import { CommonRepositoryMethods } from './common_repository_methods'
import { readJWTResponse } from './jwt_response'
import { JwtUtils } from './jwt_utils'
import { NetworkChecker } from './network_checker'
import { TokenRenewal, tokenRenewalUrl } from './token_renewal'

/**
 * Makes sure of a valid token before one request of `ApiClient`. Exactly one of the two callbacks runs: `onTokenValid`
 * sends the request, `onTokenFailure` tells its caller that no token could be had.
 */
export class JwtRepository extends CommonRepositoryMethods {
  constructor(
    readonly onTokenValid: () => void,
    readonly onTokenFailure: () => void,
  ) {
    super()
  }

  /** Done once it is decided; a renewal goes on by itself. */
  async getValidJWT(): Promise<void> {
    const token = await this.getJwt()
    if (!token) {
      this.logout()
      this.onTokenFailure()
    } else if (this.isTimeValidForJWT(token)) {
      this.onTokenValid()
    } else {
      renewed().then(isRenewed => (isRenewed ? this.onTokenValid() : this.onTokenFailure()))
    }
  }

  /** The kept token, else the host's, else the empty text. */
  async getJwt(): Promise<string> {
    const kept = await PreferenceRepository.getUserJWT()
    if (kept) return kept
    const token = await new PlatformConnection().getData('get_jwt')
    if (typeof token !== 'string' || !token) return ''
    await PreferenceRepository.setUserJWT(token)
    return token
  }

  /** Whether the token holds for another 5 seconds. One that can't be read doesn't. */
  isTimeValidForJWT(token: string, now = Date.now()): boolean {
    try {
      const { exp } = JwtUtils.parseJwt(token)
      return Number.isInteger(exp) && Number(exp) * 1000 - now >= 5000
    } catch {
      return false
    }
  }
}

async function renewed(): Promise<boolean> {
  try {
    if (!(await NetworkChecker.instance.check())) return false
    if ((await TokenRenewal.join(askWithKeptToken)) !== 'renewed') return false
    ToastUtils.instance.showWarning('jwt refresh Success')
    return true
  } catch {
    return false
  }
}

async function askWithKeptToken() {
  return readJWTResponse(await ApiClient.get(tokenRenewalUrl(), true))
}
