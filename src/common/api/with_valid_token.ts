import { Constants } from '../formats/constants'
import { ApiFailure } from './api_failure'
import { JwtRepository } from './jwt_repository'

/** Sends a request of `ApiClient` once there is a token for it; without one it fails and sends nothing. */
export async function withValidToken<Reply>(request: () => Promise<Reply>): Promise<Reply> {
  await new Promise<void>((resolve, reject) => {
    const fail = () => reject(new ApiFailure(Constants.genericError))
    new JwtRepository(resolve, fail).getValidJWT().catch(fail)
  })
  return request()
}
