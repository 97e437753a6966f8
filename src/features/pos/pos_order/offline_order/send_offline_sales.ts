import { ApiFailure } from '../../../../common/api/api_failure'
import { Constants } from '../../../../common/formats/constants'
import { alone } from '../../../../platform/locks'
import { OfflineOrderDbRepository } from '../../data_layer/order_journey/offline_order_db_repository'
import { OrderPlaceApiData } from '../../data_layer/order_journey/order_place_api_data'
import { PosOrderApiRepository } from '../../data_layer/order_journey/pos_order_api_repository'
import type { PosOrderJourney } from '../../data_layer/order_journey/pos_order_journey'

/** Sales that the back-end has, though the phone may have failed to take them out of the queue. */
const placed = new Set<number>()

/**
 * Sends the sales that were made without a network, one after the other, newest first, until one fails: that one and
 * all older ones stay. Tells how many have gone out so far. A run that is under way, in whatever window, is waited for,
 * so that no sale goes out twice. It belongs to no page: it goes on when the view has gone.
 */
export function sendOfflineSales(onSent: (count: number) => void): Promise<void> {
  return alone('offline_sales', () => sendAll(onSent))
}

/** What is queued meanwhile waits for the next run. A sale that can't be read keeps no other one back. */
async function sendAll(onSent: (count: number) => void) {
  const queue = new OfflineOrderDbRepository()
  let sent = 0
  let unreadable = 0
  let waiting = await queue.getLastOfflineItem()
  while (waiting) {
    const { key, sale } = waiting
    if (sale) {
      if (!placed.has(key)) await new PosOrderApiRepository().postOrderPlace(orderOf(sale))
      placed.add(key)
      await queue.removeOfflineData(key)
      sent += 1
      onSent(sent)
    } else unreadable += 1
    waiting = await queue.getLastOfflineItem(key)
  }
  if (unreadable > 0) throw new ApiFailure(Constants.genericError)
}

/** What the customer still owed when the sale was made is owed to this day; change was given back at once. */
function orderOf(sale: PosOrderJourney): FormData {
  const { totalAmount = 0, paidAmount = totalAmount, paymentMethod } = sale
  const paid = Math.min(paidAmount, totalAmount)
  return OrderPlaceApiData.prepareOrderPlacePostData(paid, paymentMethod, sale).form
}
