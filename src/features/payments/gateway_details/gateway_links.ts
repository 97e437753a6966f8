import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { LaunchUtils } from '../../../common/host/launch_utils'
import type { GatewayDetails } from '../data/gateway_details'

/** Opens the link. Does nothing if there is none or if the phone can't open it. */
export function openInformation(link: string | undefined) {
  if (link) LaunchUtils.openUrl(link).catch(() => undefined)
}

/** Opens the gateway's credentials. If they may have changed, closes `page`, whose details are outdated. */
export async function openCredentials(page: Handle, { details }: GatewayDetails) {
  const end = await openScreen('ScreenStoreConfiguration', {
    title: details?.name_bn ?? '',
    gatewayKey: details?.key ?? '',
    gatewayId: String(details?.id ?? ''),
  }).result
  if (end) page.close()
}
