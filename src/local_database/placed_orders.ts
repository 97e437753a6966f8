import { placedOrderCopies } from './file_copies'
import { openDatabase } from './indexed_db'

export interface PlacedOrder {
  id: number
  /** When the order was sent, by the phone's clock. Different for each order. */
  sentAt: number
}

const limit = 1000

/** The last orders that this phone has placed for one owner, oldest first. Shared by all windows. */
export class PlacedOrders {
  readonly #owner

  constructor(userId: Promise<string | undefined>) {
    this.#owner = userId.then((id = '') => id)
  }

  async add(order: PlacedOrder): Promise<void> {
    const owner = await this.#owner
    const { store, done } = (await openDatabase()).transaction('placedOrders', 'readwrite', {
      durability: 'relaxed',
    })
    const known = [...((await store.get(owner)) ?? []), order].slice(-limit)
    await Promise.all([store.put(known, owner), done])
    placedOrderCopies.keep(owner, known)
  }

  /** Returns the orders sent after this time. Undefined if the list no longer goes back that far. */
  async since(moment: number): Promise<readonly PlacedOrder[] | undefined> {
    const known = (await (await openDatabase()).get('placedOrders', await this.#owner)) ?? []
    const isWhole = known.length < limit || known[0]!.sentAt < moment
    return isWhole ? known.filter(({ sentAt }) => sentAt > moment) : undefined
  }
}
