import { Owner } from '../../../common/host/owner'
import { SafeRepeat } from '../../../common/ui/safe_repeat'
import {
  type ApplicationAnswer,
  ApplicationRepository,
  type OneTimeCode,
} from '../data/application_repository'
import { GatewayRepository } from '../data/gateway_repository'

type Application = SafeRepeat<OneTimeCode | undefined, ApplicationAnswer, ApplicationAnswer>

/** Applications by gateway. They outlive the page: many owners leave it after a failure and try again. */
const applications = new WeakMap<Owner, Map<string, Application>>()

/**
 * Applies to a gateway. After a lost reply, the next attempt first checks whether the application has
 * arrived: sent again, it would be refused for its used code.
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

/** The states of a gateway to which the owner has applied. */
const applied = ['pending', 'processing', 'verified', 'completed']

/** Of the services that take applications here, only the one of the bank "mtb" is of the type "qr". */
async function findApplication(gatewayKey: string): Promise<ApplicationAnswer | undefined> {
  const gateway = await new GatewayRepository().getDetails(gatewayKey, gatewayKey === 'mtb' ? 'qr' : 'pgw')
  if (!applied.includes(gateway.status?.toLowerCase() ?? '')) return undefined
  return { title: gateway.mor_status_wise_disclaimer ?? gateway.disclaimer_message }
}
