import { LaunchUtils } from '../../../../common/host/launch_utils'
import { tellFailure } from '../../../../common/ui/toasts/toast_utils'

/** What a dialler can dial of a number as people write it: "+880 1711-000501" gives +8801711000501. */
export function dialledNumber(phoneNumber = ''): string {
  const digits = phoneNumber.replace(/\D/g, '')
  return phoneNumber.trim().startsWith('+') && digits ? `+${digits}` : digits
}

export function callCustomer(number: string) {
  LaunchUtils.openUrl(`tel://${number}`).catch(tellFailure)
}
