import type { Handle } from '../../../app/page_stack'
import { Loaded, silently } from '../../../common/ui/loaded'
import { OffersRepository, type SuggestedOption, type WeightUnits } from '../data/offers_repository'

/**
 * Lists that the back-end offers to a product's form and to the pages that it opens. Nobody waits for them. Each is
 * asked for once; one that didn't come is asked for again by the next page that has use for it.
 */
export class Offers {
  readonly #weightUnits: Loaded<WeightUnits>
  readonly #options: Loaded<readonly SuggestedOption[]>

  constructor(page: Pick<Handle, 'isOpen'>) {
    const repository = new OffersRepository()
    this.#weightUnits = new Loaded(page, () => repository.getWeightUnits(), silently)
    this.#options = new Loaded<readonly SuggestedOption[]>(
      page,
      () => repository.getSuggestedOptions(),
      silently,
    )
  }

  get weightUnits() {
    return this.#weightUnits.value.value
  }

  /** What other products call their options and the values of these. */
  get options() {
    return this.#options.value.value ?? []
  }

  askForWeightUnits = () => this.#weightUnits.loadIfMissing()
  askForOptions = () => this.#options.loadIfMissing()
}
