import { openScreen } from '../../../../app/open_screen'
import { failureText } from '../../../../common/data_layer/api/api_failure'
import { LaunchUtils } from '../../../../common/utils/launch_utils'
import { ToastUtils } from '../../../../common/utils/toast_utils'
import type { PosOrderCustomer } from '../../data_layer/order_journey/pos_order_journey'
import { getCustomerInfo } from './customer_info'

/** The screen around a customer section: it stores the customer, and shows the section anew. */
export interface CustomerSectionEventInterface {
  /** Without a customer, the order's own has been removed. */
  onCustomerEventClick(customer: PosOrderCustomer | undefined): void
}

/** Lets the user choose a customer in place of the current one, who can't be chosen again. */
export async function pickCustomer(
  listener: CustomerSectionEventInterface,
  current?: PosOrderCustomer,
): Promise<void> {
  const contact = await openScreen('CustomerListView', { customerId: current?.id }).result
  if (contact) listener.onCustomerEventClick(getCustomerInfo(contact))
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
