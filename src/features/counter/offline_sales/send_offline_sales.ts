import { ApiFailure, failureText, hasNoReply, isOffline, Refusal } from '../../../common/api/api_failure'
import { knownFailures } from '../../../common/api/known_failures'
import { MayStillArrive } from '../../../common/api/late_request'
import { takaBn } from '../../../common/formats/amounts'
import { Owner } from '../../../common/host/owner'
import type { WaitingSale } from '../../../local_database/waiting_sales_box'
import { withLock } from '../../../platform/locks'
import { SellSettingsRepository } from '../../settings/data/sell_settings_repository'
import type { Sale } from '../cart/sale'
import type { PaidAmount } from '../orders/order_form'
import { contentOf, placeOrder } from '../orders/place_order'
import { WaitingSales } from './waiting_sales'

/**
 * Sends the owner's waiting sales one after the other, newest first. Calls `onSent` with the number of sales
 * sent so far. A sale that the back-end refuses or that can't be read stays in the queue; the others are
 * still sent, and the failures are thrown at the end. Any other failure ends the run, and so does a change of
 * owner. Waits for a run that has already started, also in another window, so that no sale is sent twice.
 * Continues when the page has closed.
 *
 * If an earlier order of a sale may still arrive, calls `onWait` after the other sales, and searches for that
 * order until it has arrived or can't arrive any more. Other runs don't wait for this.
 */
export async function sendOfflineSales(
  onSent: (count: number) => void,
  onWait: () => void = () => undefined,
): Promise<void> {
  const queue = new WaitingSales(Owner.current)
  let count = 0
  const send = async (waiting: WaitingSale) => {
    await queue.send(waiting.key, async sale => {
      queue.owner.assertSignedIn()
      await sendWaitingSale(sale, queue)
    })
    count += 1
    onSent(count)
  }
  const sendAll = async (sales: Sales): Promise<void> => {
    const { late, time, failures } = await withLock('offline_sales', () => sendEach(sales, send))
    let rest = Promise.resolve()
    if (late.length > 0) {
      onWait()
      rest = sleep(time).then(() => sendAll(late))
    }
    if (failures.length === 0) return rest
    // The owner learns of the failures at once.
    rest.catch(console.error)
    throw new ApiFailure(failures.join('\n'))
  }
  await sendAll(newestFirst(queue))
}

type Sales = AsyncIterable<WaitingSale> | readonly WaitingSale[]

/** Milliseconds between two searches for an order that may still arrive. */
const retryInterval = 15_000

/** Sales that are queued during the run wait for the next one. */
async function* newestFirst(queue: WaitingSales) {
  for (let waiting = await queue.newest(); waiting; waiting = await queue.newest(waiting.key)) yield waiting
}

/**
 * Calls `send` for each sale. Returns the `late` sales, whose earlier order may still arrive, with the time
 * until the next search, and the messages about the sales that can't be sent.
 */
async function sendEach(sales: Sales, send: (waiting: WaitingSale) => Promise<void>) {
  const late: WaitingSale[] = []
  const failures: string[] = []
  let time = retryInterval
  for await (const waiting of sales) {
    try {
      await send(waiting)
    } catch (error) {
      if (error instanceof MayStillArrive) {
        late.push(waiting)
        time = Math.min(time, error.time)
      } else if (await failsForThisSaleOnly(error)) failures.push(messageOf(waiting, error))
      else throw error
    }
  }
  return { late, time, failures }
}

/** Adds the sale's total to the message, so that the owner knows which sale is left. */
function messageOf({ sale }: WaitingSale, error: unknown): string {
  const text = failureText(error)
  return sale ? `${takaBn(sale.totalAmount ?? 0)}: ${text}` : text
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
  await placeOrder({ sale, queue, storeAttempt, canWait: true }, paidFor(sale))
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
