import { mainService } from '../../../common/api/addresses'
import { JwtRepositoryNew } from '../../../common/api/jwt_repository_new'
import { withPatience } from '../../../common/host/patience'
import { hostPatience } from '../../../common/host/platform_connection'
import type { EkycConfig } from '../../../ekyc_plugin/ekyc_config'
import { EventLogger } from '../journey/event_logger'

/** With the token of this moment. */
export async function getAppConfigForEkyc(): Promise<EkycConfig> {
  const token = await withPatience(hostPatience, patience => JwtRepositoryNew.getValidJWT(patience))
  return { token: token ?? '', baseUrl: mainService``, logEvent: EventLogger.buildEvent }
}
