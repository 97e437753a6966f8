import { allOrFirstFailure } from '../../../../common/data_layer/app_preference/all_or_first_failure'
import { boxes } from './boxes'

/** Deletes the cart and the catalogue, opened or not. Sales that wait to be sent stay until they are sent. */
export async function clearOwnerData(): Promise<void> {
  await allOrFirstFailure(Object.values(boxes).map(box => box.delete()))
}
