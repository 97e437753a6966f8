import type { Sale } from './sale'

/** A cash sale made without a network, waiting to be sent: one cart in each record. */
export class OfflineDataSet {
  products?: Sale[]
}
