import { Constants } from '../formats/constants'
import { ApiFailure } from './api_failure'
import { JwtRepository } from './jwt_repository'

/** Sends a request of `ApiClient` once there is a token for it; without one it fails and sends nothing. */
export async function withValidToken<Reply>(request: () => Promise<Reply>): Promise<Reply> {
  if (!(await new JwtRepository().getValidJWT())) throw new ApiFailure(Constants.genericError)
  return request()
}
