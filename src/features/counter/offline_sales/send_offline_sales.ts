import { Refusal } from '../../../common/api/api_failure'
import { Constants } from '../../../common/formats/constants'
import { Owner } from '../../../common/host/owner'
import type { WaitingSale } from '../../../local_database/offline_queue_box'
import { alone } from '../../../platform/locks'
import { OfflineOrderDbRepository } from '../cart/offline_order_db_repository'
import type { Sale } from '../cart/sale'
import { OrderPlaceApiData } from '../orders/order_place_api_data'
import { OrderRepository } from '../orders/order_repository'

/**
 * Sends the sales that were made without a network, one after the other, newest first. One that the back-end refuses
 * stays, and so does one that can't be read; they keep no other one back, and are told of in the end. Any other failure
 * ends the run, and so does a change of owner. Tells how many have gone out so far. A run that is under way, in
 * whatever window, is waited for, so that no sale goes out twice. It belongs to no page: it goes on when the view has
 * gone.
 */
export function sendOfflineSales(onSent: (count: number) => void): Promise<void> {
  const owner = Owner.current
  return alone('offline_sales', () => sendAll(owner, onSent))
}

/** What is queued meanwhile waits for the next run. */
async function sendAll(owner: Owner, onSent: (count: number) => void) {
  const queue = new OfflineOrderDbRepository(owner)
  let sent = 0
  let refusal: Refusal | undefined
  let waiting = await queue.getLastOfflineItem()
  while (waiting) {
    try {
      await queue.sendOfflineData(waiting.key, sale => place(sale, owner))
      sent += 1
      onSent(sent)
    } catch (error) {
      if (!(error instanceof Refusal)) throw error
      refusal ??= error
    }
    waiting = await queue.getLastOfflineItem(waiting.key)
  }
  if (refusal) throw refusal
}

async function place({ sale }: WaitingSale, owner: Owner) {
  if (!sale) throw new Refusal(Constants.genericError)
  owner.insist()
  await new OrderRepository().place(orderOf(sale))
}

/** What the customer still owed when the sale was made is owed to this day; change was given back at once. */
function orderOf(sale: Sale): FormData {
  const { totalAmount = 0, paidAmount = totalAmount, paymentMethod } = sale
  const paid = Math.min(paidAmount, totalAmount)
  return OrderPlaceApiData.prepareOrderPlacePostData(paid, paymentMethod, sale).form
}
