import { Owner } from '../../../common/host/owner'
import { PreferenceRepository } from '../../../common/host/preferences/preference_repository'
import { OfflineQueueBox, type WaitingSale } from '../../../local_database/offline_queue_box'
import { alone, ifFree } from '../../../platform/locks'
import type { Sale } from './sale'

/** Sales that the back-end has, though a full phone may have failed to take them out of the queue. */
const sent = new Set<number>()

/**
 * The sales of one owner that wait for a network: make it when he taps, and it stays his. A sale is known by its key,
 * because others may come and go meanwhile.
 */
export class OfflineOrderDbRepository {
  readonly #queue

  constructor(readonly owner = Owner.current) {
    this.#queue = queueOf(owner)
  }

  /** Stores a copy of the cart. The sale is safe when this ends, not before; its key leads back to it. */
  async setOfflineData(cart: Sale): Promise<number> {
    return (await this.#queue).add(cart)
  }

  /** Changes a sale that still waits; false when it has been sent, or is being sent. */
  async replaceOfflineData(key: number, cart: Sale): Promise<boolean> {
    const box = await this.#queue
    return (await ifFree(lockOf(key), async () => !sent.has(key) && box.replace(key, cart))) ?? false
  }

  /** Sends the sale, once, and takes it out of the queue. Meanwhile nobody can change it, in whatever window. */
  async sendOfflineData(key: number, send: (waiting: WaitingSale) => Promise<void>): Promise<void> {
    const box = await this.#queue
    await alone(lockOf(key), async () => {
      const waiting = sent.has(key) ? undefined : await box.get(key)
      if (waiting) await send(waiting)
      sent.add(key)
      await box.remove(key)
    })
  }

  async removeOfflineData(key: number): Promise<void> {
    await (await this.#queue).remove(key)
  }

  async getOfflineOrderCount(): Promise<number> {
    return (await this.#queue).count()
  }

  /** The newest sale; with a key, the newest of those older than that one. */
  async getLastOfflineItem(before?: number): Promise<WaitingSale | undefined> {
    return (await (await this.#queue).newest(1, before))[0]
  }
}

const lockOf = (key: number) => `waiting_sale_${key}`

async function queueOf({ id }: Owner) {
  return new OfflineQueueBox(id ?? (await PreferenceRepository.getUserId()))
}
