import { AppPreference } from '../../../common/host/preferences/app_preference'
import { withLock } from '../../../platform/locks'
import type { OrderAttempt } from '../orders/lost_order'

const key = 'unwanted_orders'
const hour = 3_600_000

interface UnwantedOrder extends OrderAttempt {
  /** When the owner erased the sale. */
  erasedAt: number
}

/**
 * Returns the orders of erased sales that may still have to be deleted. Leaves out sales that were erased more than
 * an hour ago: the owner may have seen their orders in the sales book since, and may rely on them.
 */
export async function getUnwantedOrders(): Promise<UnwantedOrder[]> {
  const orders = ((await AppPreference.getResponseJson(key)) ?? []) as UnwantedOrder[]
  return orders.filter(({ erasedAt }) => erasedAt > Date.now() - hour)
}

export const addUnwantedOrder = (order: OrderAttempt) =>
  change(orders => [...orders, { ...order, erasedAt: Date.now() }])

export const removeUnwantedOrder = ({ sentAt }: OrderAttempt) =>
  change(orders => orders.filter(other => other.sentAt !== sentAt))

function change(changed: (orders: UnwantedOrder[]) => UnwantedOrder[]) {
  return withLock(key, async () => AppPreference.setResponseJson(key, changed(await getUnwantedOrders())))
}
