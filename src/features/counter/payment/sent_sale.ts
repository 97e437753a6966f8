import type { Owner } from '../../../common/host/owner'
import type { Sale } from '../cart/sale'
import type { WaitingSales } from '../offline_sales/waiting_sales'
import type { Sender } from '../orders/place_order'

/**
 * A sale while it is sent from the counter. Once the customer has paid, it lies among the waiting ones meanwhile: should the
 * module be closed before the answer comes, nobody but the next run could tell whether it has arrived.
 */
export class SentSale implements Sender {
  static #last: SentSale | undefined

  /** What this owner has sold last at the counter: should its answer have got lost, it may lie nowhere else. */
  static lastOf(owner: Owner): Sale | undefined {
    const last = SentSale.#last
    return last?.queue.owner === owner ? last.sale : undefined
  }

  #key: Promise<number> | undefined
  #end = () => {}
  readonly #answered = new Promise<void>(resolve => {
    this.#end = resolve
  })

  constructor(
    private readonly sale: Sale,
    readonly queue: WaitingSales,
    private readonly isPaid: boolean,
  ) {
    SentSale.#last = this
  }

  keepMark() {
    if (!this.isPaid) return
    if (this.#key) {
      this.#key.then(key => this.queue.mark(key, this.sale)).catch(console.error)
    } else if (this.sale.lostOrder) {
      this.#key = this.queue.addSent(this.sale, this.#answered)
      this.#key.catch(console.error)
    }
  }

  /** It needn't wait any more: its order stands, or the owner hears that it doesn't. */
  async letGo(): Promise<void> {
    const key = await this.#stored()
    if (key !== undefined) await this.queue.remove(key)
    this.#end()
  }

  /** It goes on waiting, for a network or because nobody is there to try again. Safe when this ends; gives its key. */
  async keep(): Promise<number> {
    const key = await this.#stored()
    if (key === undefined) return this.queue.add(this.sale)
    await this.queue.mark(key, this.sale).catch(console.error)
    this.#end()
    return key
  }

  /** A phone that is too full to store it can still sell as long as answers come. */
  #stored(): Promise<number | undefined> | undefined {
    return this.#key?.catch(() => undefined)
  }
}
