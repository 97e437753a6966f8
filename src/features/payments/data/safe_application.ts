import { SafeRepeat } from '../../../common/api/safe_repeat'
import { type ApplicationAnswer, ApplicationRepository, type OneTimeCode } from './application_repository'
import { GatewayRepository } from './gateway_repository'

/** The states of a gateway that has an application of this merchant. */
const applied = ['pending', 'processing', 'verified', 'completed']

/**
 * Applies to a gateway. When an answer gets lost, the next try first looks whether the application stands: sent once
 * more, it would be refused for its used code.
 */
export function safeApplication(gatewayKey: string) {
  return new SafeRepeat(
    async (code: OneTimeCode | undefined, standing: ApplicationAnswer | undefined) =>
      standing ?? new ApplicationRepository().apply(gatewayKey, code),
    () => findApplication(gatewayKey),
  )
}

async function findApplication(gatewayKey: string): Promise<ApplicationAnswer | undefined> {
  const gateway = await new GatewayRepository().getDetails(gatewayKey, gatewayKey === 'mtb' ? 'qr' : 'pgw')
  if (!applied.includes(gateway.status?.toLowerCase() ?? '')) return undefined
  return { title: gateway.mor_status_wise_disclaimer ?? gateway.disclaimer_message }
}
