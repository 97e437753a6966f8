import { AppPreference } from '../../../common/host/preferences/app_preference'
import { withLock } from '../../../platform/locks'
import type { OrderAttempt } from '../orders/lost_order'

const key = 'unwanted_orders'
const hour = 3_600_000

/**
 * Returns the orders of erased sales that may still have to be deleted. Leaves out orders that are older than an
 * hour: the owner may have seen them in the sales book, and may rely on them.
 */
export async function getUnwantedOrders(): Promise<OrderAttempt[]> {
  const orders = ((await AppPreference.getResponseJson(key)) ?? []) as OrderAttempt[]
  return orders.filter(({ sentAt }) => sentAt > Date.now() - hour)
}

export const addUnwantedOrder = (order: OrderAttempt) => change(orders => [...orders, order])

export const removeUnwantedOrder = ({ sentAt }: OrderAttempt) =>
  change(orders => orders.filter(other => other.sentAt !== sentAt))

function change(changed: (orders: OrderAttempt[]) => OrderAttempt[]) {
  return withLock(key, async () => AppPreference.setResponseJson(key, changed(await getUnwantedOrders())))
}
