import { mainService } from '../../../common/api/addresses'
import { JwtRepositoryNew } from '../../../common/api/jwt_repository_new'
import type { EkycConfig } from '../check/ekyc_config'
import { EventLogger } from '../parts/event_logger'

/** With the token of this moment. */
export async function getAppConfigForEkyc(): Promise<EkycConfig> {
  const token = (await JwtRepositoryNew.getValidJWT()) ?? ''
  return { token, baseUrl: mainService``, logEvent: EventLogger.buildEvent }
}
