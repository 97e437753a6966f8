import { ApiFailure, failureText, hasNoReply, isOffline, Refusal } from '../../../common/api/api_failure'
import { knownFailures } from '../../../common/api/known_failures'
import { takaBn } from '../../../common/formats/amounts'
import { Owner } from '../../../common/host/owner'
import type { WaitingSale } from '../../../local_database/waiting_sales_box'
import { withLock } from '../../../platform/locks'
import { SellSettingsRepository } from '../../settings/data/sell_settings_repository'
import type { Sale } from '../cart/sale'
import type { PaidAmount } from '../orders/order_form'
import { contentOf, OrderMayStillArrive, placeOrder } from '../orders/place_order'
import { WaitingSales } from './waiting_sales'

/**
 * Sends the owner's waiting sales one after the other, newest first. Calls `onSent` with the number of sales
 * sent so far. A sale that the back-end refuses or that can't be read stays in the queue; the others are
 * still sent, and the failure is thrown at the end. Any other failure ends the run, and so does a change of
 * owner. Waits for a run that has already started, also in another window, so that no sale is sent twice.
 * Continues when the page has closed.
 */
export function sendOfflineSales(onSent: (count: number) => void): Promise<void> {
  const owner = Owner.current
  return withLock('offline_sales', () => sendAll(owner, onSent))
}

/** Milliseconds between two searches for an order that may still arrive. */
const retryInterval = 15_000

/** Sales that are queued during the run wait for the next one. */
async function sendAll(owner: Owner, onSent: (count: number) => void) {
  const queue = new WaitingSales(owner)
  const late: { waiting: WaitingSale; arrival: Promise<void> }[] = []
  let sent = 0
  let failure: unknown
  const send = async (waiting: WaitingSale) => {
    try {
      await queue.send(waiting.key, async sale => {
        owner.assertSignedIn()
        await sendWaitingSale(sale, queue)
      })
      sent += 1
      onSent(sent)
    } catch (error) {
      if (error instanceof OrderMayStillArrive)
        late.push({ waiting, arrival: sleep(Math.min(error.time, retryInterval)) })
      else if (await failsForThisSaleOnly(error)) failure ??= failureOf(waiting, error)
      else throw error
    }
  }
  for (let waiting = await queue.newest(); waiting; waiting = await queue.newest(waiting.key)) {
    await send(waiting)
  }
  for (const { waiting, arrival } of late) {
    await arrival
    await send(waiting)
  }
  if (failure) throw failure
}

/** Adds the sale's total to the message, so that the owner knows which sale is left. */
function failureOf({ sale }: WaitingSale, error: unknown): ApiFailure {
  const text = failureText(error)
  return new ApiFailure(sale ? `${takaBn(sale.totalAmount ?? 0)}: ${text}` : text, { cause: error })
}

const sleep = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds))

/** Returns true if only this sale fails: it was refused, or the back-end still replies to other requests. */
async function failsForThisSaleOnly(error: unknown): Promise<boolean> {
  if (error instanceof Refusal) return true
  if (!(error instanceof ApiFailure) || isOffline(error) || hasNoReply(error)) return false
  return new SellSettingsRepository().getSettings().then(
    () => true,
    () => false,
  )
}

async function sendWaitingSale({ key, sale }: WaitingSale, queue: WaitingSales) {
  if (!sale) throw new Refusal(knownFailures.generic)
  // Stores the `lastAttempt`, in case the module is closed. The sale is sent without waiting for this.
  const storeAttempt = () => void queue.storeAttempt(key, sale).catch(console.error)
  await placeOrder({ sale, queue, storeAttempt }, paidFor(sale), true)
}

/** Sends what the owner has changed in a waiting sale since its order was sent. */
export async function sendChange(waiting: WaitingSale, queue: WaitingSales): Promise<void> {
  const { sale } = waiting
  if (sale && sale.lastAttempt?.json !== contentOf(sale, paidFor(sale))) await sendWaitingSale(waiting, queue)
}

/** Returns what was paid at the counter, without the cash that was given back. The rest is owed. */
function paidFor({ totalAmount = 0, paidAmount = totalAmount, paymentMethod }: Sale): PaidAmount {
  return { amount: Math.min(paidAmount, totalAmount), method: paymentMethod }
}
