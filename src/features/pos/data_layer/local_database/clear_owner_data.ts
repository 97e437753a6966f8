import { allOrFirstFailure } from '../../../../common/data_layer/app_preference/all_or_first_failure'
import { PosOrderDbRepository } from '../order_journey/pos_order_db_repository'
import { PosOrderJourney } from '../order_journey/pos_order_journey'
import { boxes } from './boxes'

/** Deletes the cart and the catalogue, opened or not. Sales that wait to be sent stay until they are sent. */
export async function clearOwnerData(): Promise<void> {
  PosOrderDbRepository.posOrderJourney = new PosOrderJourney()
  await allOrFirstFailure(Object.values(boxes).map(box => box.delete()))
}
