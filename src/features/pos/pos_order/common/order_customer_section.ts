import { failureText } from '../../../../common/api/api_failure'
import { LaunchUtils } from '../../../../common/host/launch_utils'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { PosOrderCustomer } from '../../data_layer/order_journey/pos_order_journey'
import { pickCustomer } from './pick_customer'

/** The screen around a customer section: it stores the customer, and shows the section anew. */
export interface CustomerSectionEventInterface {
  /** Without a customer, the order's own has been removed. */
  onCustomerEventClick(customer: PosOrderCustomer | undefined): void
}

export async function changeCustomer(
  listener: CustomerSectionEventInterface,
  current?: PosOrderCustomer,
): Promise<void> {
  const customer = await pickCustomer(current)
  if (customer) listener.onCustomerEventClick(customer)
}

/** What a dialler can dial of a number as people write it: "+880 1711-000501" gives +8801711000501. */
export function dialledNumber(phoneNumber = ''): string {
  const digits = phoneNumber.replace(/\D/g, '')
  return phoneNumber.trim().startsWith('+') && digits ? `+${digits}` : digits
}

export async function callCustomer(number: string): Promise<void> {
  try {
    await LaunchUtils.openUrl(`tel://${number}`)
  } catch (error) {
    ToastUtils.instance.showError(failureText(error))
  }
}
