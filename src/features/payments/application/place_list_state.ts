import type { Handle } from '../../../app/page_stack'
import type { Loaded } from '../../../common/ui/loaded'
import type { Place } from '../data/section_repository'
import { PaymentFailures } from '../parts/payment_failures'

export type AskForPlaces = () => Promise<Place[]>
/** Opens the list of places within `place`. */
export type OpenNext = (place: Place) => Handle<Place[]>

/**
 * The state of a page with divisions, districts or thanas. The page closes with the chosen place and the
 * places chosen within it.
 */
export class PlaceListState {
  readonly places: Loaded<Place[]>

  constructor(
    private readonly page: Handle<Place[]>,
    ask: AskForPlaces,
    private readonly openNext: OpenNext | undefined,
  ) {
    this.places = new PaymentFailures(page).loaded(ask)
  }

  choose = async (place: Place) => {
    const within = this.openNext ? await this.openNext(place).result : []
    if (within) this.page.close([place, ...within])
  }
}
