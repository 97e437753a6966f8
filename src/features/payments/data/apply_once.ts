import { SafeRepeat } from '../../../common/api/safe_repeat'
import { Owner } from '../../../common/host/owner'
import { type ApplicationAnswer, ApplicationRepository, type OneTimeCode } from './application_repository'
import { GatewayRepository } from './gateway_repository'

type Application = SafeRepeat<OneTimeCode | undefined, ApplicationAnswer, ApplicationAnswer>

/** By gateway. They outlive the page: many a merchant goes back when he reads that it failed, and comes anew. */
const applications = new WeakMap<Owner, Map<string, Application>>()

/**
 * Applies to a gateway. When an answer gets lost, the next try first looks whether the application stands: sent once
 * more, it would be refused for its used code.
 */
export function applyOnce(gatewayKey: string, code?: OneTimeCode): Promise<ApplicationAnswer> {
  const known = applications.get(Owner.current) ?? new Map<string, Application>()
  const application = known.get(gatewayKey) ?? applicationTo(gatewayKey)
  applications.set(Owner.current, known.set(gatewayKey, application))
  return application.make(code)
}

const applicationTo = (gatewayKey: string): Application =>
  new SafeRepeat(
    async (code, standing) => standing ?? new ApplicationRepository().apply(gatewayKey, code),
    () => findApplication(gatewayKey),
  )

/** The states of a gateway that has an application of this merchant. */
const applied = ['pending', 'processing', 'verified', 'completed']

async function findApplication(gatewayKey: string): Promise<ApplicationAnswer | undefined> {
  const gateway = await new GatewayRepository().getDetails(gatewayKey, gatewayKey === 'mtb' ? 'qr' : 'pgw')
  if (!applied.includes(gateway.status?.toLowerCase() ?? '')) return undefined
  return { title: gateway.mor_status_wise_disclaimer ?? gateway.disclaimer_message }
}
