import type { Handle } from '../../../app/page_stack'
import { ignoreFailures, Loaded } from '../../../common/ui/loaded'
import {
  FormChoicesRepository,
  type SuggestedOption,
  type WeightUnits,
} from '../data/form_choices_repository'

/**
 * The weight units and options that the product form and its pages offer. Each list is loaded once, in the
 * background. If that fails, the next page that needs the list loads it again.
 */
export class FormChoices {
  readonly #weightUnits: Loaded<WeightUnits>
  readonly #options: Loaded<readonly SuggestedOption[]>

  constructor(page: Pick<Handle, 'isOpen'>) {
    const repository = new FormChoicesRepository()
    this.#weightUnits = new Loaded(page, () => repository.getWeightUnits(), ignoreFailures)
    this.#options = new Loaded<readonly SuggestedOption[]>(
      page,
      () => repository.getSuggestedOptions(),
      ignoreFailures,
    )
  }

  get weightUnits() {
    return this.#weightUnits.value.value
  }

  /** The options that other products have, with their values. */
  get options() {
    return this.#options.value.value ?? []
  }

  askForWeightUnits = () => this.#weightUnits.loadIfMissing()
  askForOptions = () => this.#options.loadIfMissing()
}
