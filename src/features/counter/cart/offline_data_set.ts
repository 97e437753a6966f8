import type { PosOrderJourney } from './pos_order_journey'
import { recordText } from './record_text'

/** A cash sale made without a network, waiting to be sent: one cart in each record. */
export class OfflineDataSet {
  products?: PosOrderJourney[]

  toString() {
    return recordText('OfflineDatabase', this, ['products'])
  }
}
