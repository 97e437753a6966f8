import { PreferenceRepository } from '../../../../common/host/preferences/preference_repository'
import { OfflineQueueBox, type WaitingSale } from '../local_database/offline_queue_box'
import type { PosOrderJourney } from './pos_order_journey'

/**
 * The sales that wait for a network, always those of whoever is signed in at the moment. A sale is known by its key,
 * because others may come and go meanwhile.
 */
export class OfflineOrderDbRepository {
  /** Stores a copy of the cart. The sale is safe when this ends, not before; its key leads back to it. */
  async setOfflineData(cart: PosOrderJourney): Promise<number> {
    return (await queue()).add(cart)
  }

  /** Changes a sale that still waits; false when it has been sent. */
  async replaceOfflineData(key: number, cart: PosOrderJourney): Promise<boolean> {
    return (await queue()).replace(key, cart)
  }

  async removeOfflineData(key: number): Promise<void> {
    await (await queue()).remove(key)
  }

  async getOfflineOrderCount(): Promise<number> {
    return (await queue()).count()
  }

  /** The newest sale; with a key, the newest of those older than that one. */
  async getLastOfflineItem(before?: number): Promise<WaitingSale | undefined> {
    return (await (await queue()).newest(1, before))[0]
  }
}

async function queue() {
  return new OfflineQueueBox(await PreferenceRepository.getUserId())
}
