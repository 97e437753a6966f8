import type { Sale } from '../cart/sale'
import { sendChange } from '../offline_sales/send_offline_sales'
import type { WaitingSales } from '../offline_sales/waiting_sales'
import type { SaleToSend } from '../orders/place_order'

/**
 * A sale that the counter is sending. A paid sale is also in the queue until the reply comes: if the module
 * is closed before that, the next run finds out whether the order has arrived.
 */
export class OutgoingSale implements SaleToSend {
  /** True if the owner has gone on before the reply came. The reply still counts. */
  hasOwnerGoneOn = false
  #isAnswered = false
  #key: Promise<number | undefined> | undefined
  #end = () => {}
  readonly #answered = new Promise<void>(resolve => {
    this.#end = resolve
  })

  constructor(
    readonly sale: Sale,
    readonly queue: WaitingSales,
    readonly isPaid: boolean,
    readonly canWait: boolean,
  ) {
    queue.setCounterSale(sale)
  }

  /** Stores a paid sale with its `lastAttempt`. If the phone has no space for it, the sale is still sent. */
  storeAttempt = () => {
    if (!this.isPaid) return
    const stored = this.#key?.then(async key => {
      if (key !== undefined) await this.queue.storeAttempt(key, this.sale).catch(console.error)
      return key
    })
    this.#key =
      stored ?? this.queue.addSent(this.sale, this.#answered).catch(error => void console.error(error))
  }

  /**
   * Lets the owner go on without the reply, and returns the sale's key. Returns undefined if the sale
   * couldn't be stored, or if the reply has just come.
   */
  async continueWithoutReply(): Promise<number | undefined> {
    const key = await this.#key
    if (key === undefined || this.#isAnswered) return undefined
    this.hasOwnerGoneOn = true
    this.queue.allowChanges(key)
    this.queue.removeCounterSale(this.sale)
    return key
  }

  /** Removes the sale from the queue when its order is placed, after sending the owner's later changes. */
  finishPlaced(): Promise<void> {
    return this.#finish(async key => {
      if (key !== undefined && this.hasOwnerGoneOn) {
        await this.queue.storeAttempt(key, this.sale)
        const waiting = await this.queue.endChanges(key)
        if (waiting) await sendChange(waiting, this.queue)
      }
      if (key !== undefined) await this.queue.remove(key)
    })
  }

  /** Removes the sale from the queue after a failure that the owner sees. */
  removeAfterFailure(): Promise<void> {
    return this.#finish(async key => {
      if (key !== undefined) await this.queue.remove(key)
    })
  }

  /** Keeps the sale in the queue, to be sent later. Resolves with its key when the sale is stored. */
  keepWaiting(): Promise<number> {
    this.queue.removeCounterSale(this.sale)
    return this.#finish(async key => key ?? this.queue.add(this.sale))
  }

  /** Runs `work` as the last step of sending, then releases the lock on the waiting sale. */
  async #finish<Value>(work: (key: number | undefined) => Promise<Value>): Promise<Value> {
    this.#isAnswered = true
    try {
      return await work(await this.#key)
    } finally {
      this.#end()
    }
  }
}
