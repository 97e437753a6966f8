import { Owner } from '../../../common/host/owner'
import { PreferenceRepository } from '../../../common/host/preferences/preference_repository'
import { PlacedOrders } from '../../../local_database/placed_orders'
import { newKey, type WaitingSale, WaitingSalesBox } from '../../../local_database/waiting_sales_box'
import { alone } from '../../../platform/locks'
import type { Sale } from '../cart/sale'

/** Sales that the back-end has, though a full phone may have failed to take them out of the queue. */
const sent = new Set<number>()

/** Sales whose owner has gone on before their answer: only he changes them meanwhile. */
const left = new Set<number>()

/** Ends when all that was sent from the counter is answered or given up. */
let answers: Promise<unknown> = Promise.resolve()

/**
 * The sales of one owner that wait for a network: make it when he taps, and it stays his. A sale is known by its key,
 * because others may come and go meanwhile.
 */
export class WaitingSales {
  readonly #queue
  /** What has become of his sales. */
  readonly placedOrders

  constructor(readonly owner = Owner.current) {
    const userId = userIdOf(owner)
    this.#queue = userId.then(id => new WaitingSalesBox(id))
    this.placedOrders = new PlacedOrders(userId)
  }

  /**
   * Stores a copy of the cart, with the mark of a try without an answer. The sale is safe when this ends, not before; its
   * key leads back to it. One may be made for it beforehand.
   */
  async add(cart: Sale, key?: number): Promise<number> {
    return (await this.#queue).add(cart, key)
  }

  /** The same for a sale that is being sent from the counter: nobody else sends it before `answered` has ended. */
  async addSent(cart: Sale, answered: Promise<unknown>): Promise<number> {
    const key = newKey()
    void alone(lockOf(key), () => answered).then(() => left.delete(key))
    answers = Promise.all([answers, answered])
    return this.add(cart, key)
  }

  /** Stores the mark that the sale bears at the call. */
  async mark(key: number, { lostOrder }: Sale): Promise<void> {
    await (await this.#queue).mark(key, lostOrder)
  }

  /** Changes a sale that still waits; false when it has been sent, for whose end this waits. */
  async replace(key: number, cart: Sale): Promise<boolean> {
    const box = await this.#queue
    const change = async () => !sent.has(key) && box.replace(key, cart)
    return left.has(key) ? change() : alone(lockOf(key), change)
  }

  /** Lets the owner change a sale although its answer is still to come. */
  leave(key: number) {
    left.add(key)
  }

  /** Its answer has come: gives the sale as he has changed it. From now on that can't be changed. */
  async takeBack(key: number): Promise<WaitingSale | undefined> {
    left.delete(key)
    return (await this.#queue).get(key)
  }

  /** Sends the sale, once, and takes it out of the queue. Meanwhile nobody can change it, in whatever window. */
  async send(key: number, send: (waiting: WaitingSale) => Promise<void>): Promise<void> {
    const box = await this.#queue
    await alone(lockOf(key), async () => {
      const waiting = sent.has(key) ? undefined : await box.get(key)
      if (waiting) await send(waiting)
      await this.remove(key)
    })
  }

  /** The back-end has the sale, or nobody wants it any more. */
  async remove(key: number): Promise<void> {
    sent.add(key)
    await (await this.#queue).remove(key)
  }

  /** Those that bear a mark. */
  async unanswered(): Promise<WaitingSale[]> {
    return (await this.#queue).unanswered()
  }

  /** Those that are being sent from the counter may still leave by themselves: this waits for them. */
  async countLeft(): Promise<number> {
    await answers
    return this.count()
  }

  async count(): Promise<number> {
    return (await this.#queue).count()
  }

  /** The newest sale; with a key, the newest of those older than that one. */
  async newest(before?: number): Promise<WaitingSale | undefined> {
    return (await (await this.#queue).newest(1, before))[0]
  }
}

const lockOf = (key: number) => `waiting_sale_${key}`

async function userIdOf({ id }: Owner) {
  return id ?? PreferenceRepository.getUserId()
}
