import type { Handle } from '../../../app/page_stack'
import { LaunchUtils } from '../../../common/host/launch_utils'
import { Loaded } from '../../../common/ui/loaded'
import type { RateCard } from '../data/delivery_replies'
import { DeliveryRepository } from '../data/delivery_repository'

export class RateCardState {
  /** Null if the back-end has no rate card. */
  readonly rateCard: Loaded<RateCard | null>

  constructor(page: Handle) {
    const ask = async () => (await new DeliveryRepository().getRateCard()) ?? null
    this.rateCard = new Loaded(page, ask)
  }

  /** Opens the courier's terms in the browser. Does nothing if the link can't be opened. */
  launchURL = async () => {
    const link = this.rateCard.value.peek()?.terms_and_condition_link
    if (link) await LaunchUtils.openUrl(link).catch(() => undefined)
  }
}
