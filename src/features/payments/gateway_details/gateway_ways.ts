import { openScreen } from '../../../app/open_screen'
import { LaunchUtils } from '../../../common/host/launch_utils'
import type { GatewayDetails } from '../data/gateway_details'

/** Does nothing without a link, nor when the phone can't open it. */
export function openInformation(link: string | undefined) {
  if (link) LaunchUtils.openUrl(link).catch(() => undefined)
}

export function openCredentials({ details }: GatewayDetails) {
  openScreen('ScreenStoreConfiguration', {
    title: details?.name_bn ?? '',
    gatewayKey: details?.key ?? '',
    gatewayId: String(details?.id ?? ''),
  })
}
