import type { Sale } from './sale'

/** The stored form of a waiting sale. `products` contains the sale and nothing else. */
export class OfflineDataSet {
  products?: Sale[]
}
