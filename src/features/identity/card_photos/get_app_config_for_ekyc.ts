import { mainService } from '../../../common/api/addresses'
import { HostToken } from '../../../common/api/host_token'
import type { EkycConfig } from '../check/ekyc_config'
import { EventLogger } from '../parts/event_logger'

/** With the token of this moment. */
export async function getAppConfigForEkyc(): Promise<EkycConfig> {
  const token = (await HostToken.get()) ?? ''
  return { token, baseUrl: mainService``, logEvent: EventLogger.buildEvent }
}
