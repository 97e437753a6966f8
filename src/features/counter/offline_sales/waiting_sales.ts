import { Owner } from '../../../common/host/owner'
import { PreferenceRepository } from '../../../common/host/preferences/preference_repository'
import { PlacedOrders } from '../../../local_database/placed_orders'
import { newKey, type WaitingSale, WaitingSalesBox } from '../../../local_database/waiting_sales_box'
import { withLock } from '../../../platform/locks'
import type { Sale } from '../cart/sale'

/** Keys of sales that were sent or dropped. On a full phone, they may still be in the queue. */
const removedKeys = new Set<number>()

/**
 * Keys of sales that the counter is still sending although the owner has gone on. Until the reply comes, the
 * owner can change them without waiting for their lock.
 */
const changeableKeys = new Set<number>()

/** The sale that the counter is sending, or has sent last. If the reply was lost, it may be in no queue. */
let atCounter: { owner: Owner; sale: Sale } | undefined

/** Resolves when every sale that was sent from the counter has got a reply or was given up. */
let pendingReplies: Promise<unknown> = Promise.resolve()

/**
 * The queue of one owner's waiting sales. Create it when the owner taps, so that it belongs to that owner.
 * Sales are identified by key, since others may be added or removed at any time.
 */
export class WaitingSales {
  readonly #queue: Promise<WaitingSalesBox>
  /** The orders that this phone has placed for the owner. */
  readonly placedOrders: PlacedOrders

  constructor(readonly owner = Owner.current) {
    const userId = userIdOf(owner)
    this.#queue = userId.then(id => new WaitingSalesBox(id))
    this.placedOrders = new PlacedOrders(userId)
  }

  /**
   * Stores a copy of the sale with its `lastAttempt`, and returns its key. The sale is safe only when this
   * has resolved. `key` can be created before.
   */
  async add(sale: Sale, key?: number): Promise<number> {
    return (await this.#queue).add(sale, key)
  }

  /** Adds a sale that the counter is sending. The queue sends it only after `answered` has resolved. */
  async addSent(sale: Sale, answered: Promise<unknown>): Promise<number> {
    const key = newKey()
    void withLock(lockOf(key), () => answered).then(() => changeableKeys.delete(key))
    pendingReplies = Promise.all([pendingReplies, answered])
    return this.add(sale, key)
  }

  /** Stores the sale's present `lastAttempt` with the waiting sale. */
  async storeAttempt(key: number, { lastAttempt }: Sale): Promise<void> {
    await (await this.#queue).storeAttempt(key, lastAttempt)
  }

  /** Changes a waiting sale. If the sale is being sent, waits for the end. Returns false if it was sent. */
  async replace(key: number, sale: Sale): Promise<boolean> {
    const box = await this.#queue
    const change = async () => !removedKeys.has(key) && box.replace(key, sale)
    return changeableKeys.has(key) ? change() : withLock(lockOf(key), change)
  }

  /** Lets the owner change a sale before its reply has come. */
  allowChanges(key: number) {
    changeableKeys.add(key)
  }

  /** Called when the reply has come. Ends the owner's changes, and returns the sale as it is now. */
  async endChanges(key: number): Promise<WaitingSale | undefined> {
    changeableKeys.delete(key)
    return (await this.#queue).get(key)
  }

  /** Sends the sale and removes it from the queue. Until then, no window can change it or send it again. */
  async send(key: number, send: (waiting: WaitingSale) => Promise<void>): Promise<void> {
    const box = await this.#queue
    await withLock(lockOf(key), async () => {
      const waiting = removedKeys.has(key) ? undefined : await box.get(key)
      if (waiting) await send(waiting)
      await this.remove(key)
    })
  }

  /** Removes a sale that was sent or dropped. */
  async remove(key: number): Promise<void> {
    removedKeys.add(key)
    await (await this.#queue).remove(key)
  }

  /** Called when the counter begins to send a sale. */
  setCounterSale(sale: Sale) {
    atCounter = { owner: this.owner, sale }
  }

  /** Called when the sale stays in the queue: from now on, only the queue has its last attempt. */
  removeCounterSale(sale: Sale) {
    if (atCounter?.sale === sale) atCounter = undefined
  }

  /** Returns the sales that were sent without getting a reply. The sale at the counter has no key. */
  async withoutReply(): Promise<{ key?: number; sale: Sale | undefined }[]> {
    const waiting = await (await this.#queue).withoutReply()
    return atCounter?.owner === this.owner ? [...waiting, { sale: atCounter.sale }] : waiting
  }

  /** Counts the waiting sales after the counter has finished sending: a late reply still removes its sale. */
  async countAfterReplies(): Promise<number> {
    await pendingReplies
    return this.count()
  }

  async count(): Promise<number> {
    return (await this.#queue).count()
  }

  /** Returns the newest sale, or the newest one that is older than the sale with the key `before`. */
  async newest(before?: number): Promise<WaitingSale | undefined> {
    return (await (await this.#queue).newest(1, before))[0]
  }
}

const lockOf = (key: number) => `waiting_sale_${key}`

async function userIdOf({ id }: Owner) {
  return id ?? PreferenceRepository.getUserId()
}
