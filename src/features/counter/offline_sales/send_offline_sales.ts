import { ApiFailure, failureText, isOffline, isUnanswered, Refusal } from '../../../common/api/api_failure'
import { knownFailures } from '../../../common/api/known_failures'
import { takaBn } from '../../../common/formats/amounts'
import { Owner } from '../../../common/host/owner'
import type { WaitingSale } from '../../../local_database/waiting_sales_box'
import { alone } from '../../../platform/locks'
import { SellSettingsRepository } from '../../settings/data/sell_settings_repository'
import type { Sale } from '../cart/sale'
import type { Paid } from '../orders/order_form'
import { contentOf, placeOrder, StillOnItsWay } from '../orders/place_order'
import { WaitingSales } from './waiting_sales'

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
  const queue = new WaitingSales(owner)
  const late: { waiting: WaitingSale; arrival: Promise<void> }[] = []
  let sent = 0
  let failure: unknown
  const send = async (waiting: WaitingSale) => {
    try {
      await queue.send(waiting.key, async sale => {
        owner.insist()
        await sendWaitingSale(sale, queue)
      })
      sent += 1
      onSent(sent)
    } catch (error) {
      if (error instanceof StillOnItsWay) late.push({ waiting, arrival: sleep(error.time) })
      else if (await isOfSaleAlone(error)) failure ??= failureOf(waiting, error)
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

/** Names the sale by its total, so that the owner knows which one is left. */
function failureOf({ sale }: WaitingSale, error: unknown): ApiFailure {
  const text = failureText(error)
  return new ApiFailure(sale ? `${takaBn(sale.totalAmount ?? 0)}: ${text}` : text, { cause: error })
}

const sleep = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds))

/** The sale was refused, or the back-end stumbles over this one and answers everything else. */
async function isOfSaleAlone(error: unknown): Promise<boolean> {
  if (error instanceof Refusal) return true
  if (!(error instanceof ApiFailure) || isOffline(error) || isUnanswered(error)) return false
  return new SellSettingsRepository().getSettings().then(
    () => true,
    () => false,
  )
}

async function sendWaitingSale({ key, sale }: WaitingSale, queue: WaitingSales) {
  if (!sale) throw new Refusal(knownFailures.generic)
  // Its mark outlives the module. The sale goes out without waiting for the write.
  const keepMark = () => void queue.mark(key, sale).catch(console.error)
  await placeOrder({ sale, queue, keepMark }, paidFor(sale), true)
}

/** For a sale whose order stands by now: what was changed while it waited follows to that. */
export async function sendChange(waiting: WaitingSale, queue: WaitingSales): Promise<void> {
  const { sale } = waiting
  if (sale && sale.lostOrder?.json !== contentOf(sale, paidFor(sale))) await sendWaitingSale(waiting, queue)
}

/** What the customer still owed when the sale was made is owed to this day; change was given back at once. */
function paidFor({ totalAmount = 0, paidAmount = totalAmount, paymentMethod }: Sale): Paid {
  return { amount: Math.min(paidAmount, totalAmount), method: paymentMethod }
}
