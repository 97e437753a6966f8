import type { Owner } from '../../../common/host/owner'
import type { Sale } from '../cart/sale'
import { sendChange } from '../offline_sales/send_offline_sales'
import type { WaitingSales } from '../offline_sales/waiting_sales'
import type { SaleOnItsWay } from '../orders/place_order'

/**
 * A sale while it is sent from the counter. Once the customer has paid, it lies among the waiting ones meanwhile: should the
 * module be closed before the answer comes, nobody but the next run could tell whether it has arrived.
 */
export class SentSale implements SaleOnItsWay {
  static #last: SentSale | undefined

  /** What this owner has sold last at the counter: should its answer have got lost, it may lie nowhere else. */
  static lastOf(owner: Owner): Sale | undefined {
    const last = SentSale.#last
    return last?.queue.owner === owner ? last.sale : undefined
  }

  /** The owner has gone on without its answer, which counts all the same when it comes. */
  isLeft = false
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
  ) {
    SentSale.#last = this
  }

  /** A phone that is too full to store the sale can still sell as long as answers come. */
  keepMark = () => {
    if (!this.isPaid) return
    const stored = this.#key?.then(async key => {
      if (key !== undefined) await this.queue.mark(key, this.sale).catch(console.error)
      return key
    })
    this.#key =
      stored ?? this.queue.addSent(this.sale, this.#answered).catch(error => void console.error(error))
  }

  /**
   * The customer needn't wait for the answer. Gives the key of the sale; none when it isn't stored and can't be left, or
   * when its answer has just come.
   */
  async leave(): Promise<number | undefined> {
    const key = await this.#key
    if (key === undefined || this.#isAnswered) return undefined
    this.isLeft = true
    this.queue.leave(key)
    return key
  }

  /** Its order is placed. What the owner has changed on the waiting sale meanwhile is sent after it. */
  arrive(orderId: string): Promise<void> {
    return this.#finish(async key => {
      if (key !== undefined && this.isLeft) {
        this.sale.lostOrder = { ...this.sale.lostOrder!, orderId }
        await this.queue.mark(key, this.sale)
        const waiting = await this.queue.takeBack(key)
        if (waiting) await sendChange(waiting, this.queue)
      }
      if (key !== undefined) await this.queue.remove(key)
    })
  }

  /** The order was refused, and the owner is told so: the sale leaves the queue. */
  letGo(): Promise<void> {
    return this.#finish(async key => {
      if (key !== undefined) await this.queue.remove(key)
    })
  }

  /** The sale stays in the queue, to be sent later. Stored when this ends; gives its key. */
  keep(): Promise<number> {
    return this.#finish(async key => key ?? this.queue.add(this.sale))
  }

  /** From now on the sale is like any other that waits, or has gone. */
  async #finish<Value>(work: (key: number | undefined) => Promise<Value>): Promise<Value> {
    this.#isAnswered = true
    try {
      return await work(await this.#key)
    } finally {
      this.#end()
    }
  }
}
