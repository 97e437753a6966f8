import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { LaunchUtils } from '../../../common/host/launch_utils'
import type { GatewayDetails } from '../data/gateway_details'

/** Does nothing without a link, nor when the phone can't open it. */
export function openInformation(link: string | undefined) {
  if (link) LaunchUtils.openUrl(link).catch(() => undefined)
}

/** What the page tells of the gateway may be old afterwards: then it gives way to the services, as they are now. */
export async function openCredentials(page: Handle, { details }: GatewayDetails) {
  const end = await openScreen('ScreenStoreConfiguration', {
    title: details?.name_bn ?? '',
    gatewayKey: details?.key ?? '',
    gatewayId: String(details?.id ?? ''),
  }).result
  if (end) page.close()
}
