import type { Handle } from '../../../app/page_stack'
import { Loaded, silently } from '../../../common/ui/loaded'
import { InventoryApiRepository } from '../data/inventory_api_repository'
import type { Options } from '../data/variation_suggestion_response'
import type { WeightUnitsResponse } from '../data/weight_units_response'

export type WeightUnitData = NonNullable<WeightUnitsResponse['data']>

/**
 * Lists that the back-end offers to a product's form and to the pages that it opens. Nobody waits for them. Each is
 * asked for once; one that didn't come is asked for again by the next page that has use for it.
 */
export class Offers {
  readonly #weightUnits: Loaded<WeightUnitData | undefined>
  readonly #options: Loaded<readonly Options[]>

  constructor(page: Pick<Handle, 'isOpen'>) {
    const repository = new InventoryApiRepository()
    this.#weightUnits = new Loaded(page, async () => (await repository.getWeightUnits()).data, silently)
    this.#options = new Loaded(page, async () => (await repository.getSuggestions()).options ?? [], silently)
  }

  get weightUnits() {
    return this.#weightUnits.value.value
  }

  /** What other products call their options and the values of these. */
  get options() {
    return this.#options.value.value ?? []
  }

  askForWeightUnits = () => askOnce(this.#weightUnits)
  askForOptions = () => askOnce(this.#options)
}

function askOnce(list: Loaded<unknown>) {
  const hasFailed = ['failed', 'offline'].includes(list.progress.peek())
  if (!list.isAsked || hasFailed) void list.load()
}
