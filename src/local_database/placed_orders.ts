import { objectStore } from './object_store'

export interface PlacedOrder {
  id: number
  /** When it was sent, by the phone's clock. No other order has the same. */
  sentAt: number
}

const limit = 200

/** The last orders that the phone has placed for one owner, oldest first. Several windows may add to them at once. */
export class PlacedOrders {
  constructor(private readonly userId: Promise<string | undefined>) {}

  async add(order: PlacedOrder): Promise<void> {
    const key = (await this.userId) ?? ''
    const { store, done } = (await objectStore()).transaction('placedOrders', 'readwrite', {
      durability: 'relaxed',
    })
    const known = (await store.get(key)) ?? []
    await Promise.all([store.put([...known, order].slice(-limit), key), done])
  }

  /** Those sent after this moment; nothing when that is longer ago than the phone remembers. */
  async since(moment: number): Promise<readonly PlacedOrder[] | undefined> {
    const known = (await (await objectStore()).get('placedOrders', (await this.userId) ?? '')) ?? []
    const isWhole = known.length < limit || known[0]!.sentAt < moment
    return isWhole ? known.filter(({ sentAt }) => sentAt > moment) : undefined
  }
}
