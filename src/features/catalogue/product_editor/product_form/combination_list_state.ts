import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { ScreenArguments } from '../../../../app/screens'
import { toasts } from '../../../../common/ui/toasts/toasts'
import type { EnteredCombination } from '../../data/entered_product'

type About = Pick<ScreenArguments<'VariantView'>, 'isPublished' | 'offers' | 'appThumb' | 'productName'>

/** The combinations of a product with options. Each is entered on a separate page. */
export class CombinationListState {
  readonly combinations = signal<readonly EnteredCombination[]>([])
  /** Taken from the first combination, since all have the same options. */
  readonly optionNames = computed(() => optionNamesOf(this.combinations.value[0]))

  constructor(
    /** Returns what the opened pages need to know about the product. */
    private readonly about: () => About,
    private readonly onOptionsGiven: (optionCount: number) => void,
  ) {}

  /**
   * Opens the page for the options, which leads on to a further combination. If the options have changed,
   * that combination replaces all others.
   */
  enterOptions = async () => {
    const { isPublished, offers } = this.about()
    const optionNames = this.optionNames.value
    const first = await openScreen('VariationView', { optionNames, isPublished, offers }).result
    if (!first) return
    const others = first.hasOtherOptions ? [] : this.combinations.value
    this.combinations.value = [...others, first.combination]
    this.onOptionsGiven(this.optionNames.value.length)
  }

  add = async () => {
    const added = await this.#enter({ optionNames: this.optionNames.value })
    if (added && added !== 'removed') this.combinations.value = [...this.combinations.value, added]
  }

  change = async (stored: EnteredCombination) => {
    const changed = await this.#enter({ optionNames: optionNamesOf(stored), stored })
    if (!changed) return
    this.combinations.value = this.combinations.value.flatMap(combination => {
      if (combination !== stored) return combination
      return changed === 'removed' ? [] : changed
    })
  }

  /** Returns false and shows a message if a combination has no price. Stored combinations may lack one. */
  havePrices(): boolean {
    const havePrices = this.combinations.value.every(
      ({ channelData }) => channelData?.[0]?.price !== undefined,
    )
    if (!havePrices) toasts.showError('বিক্রয় মূল্য লিখুন')
    return havePrices
  }

  #enter(given: Pick<ScreenArguments<'VariantView'>, 'optionNames' | 'stored'>) {
    return openScreen('VariantView', { ...this.about(), ...given, source: 'product_add' }).result
  }
}

function optionNamesOf(combination: EnteredCombination | undefined): string[] {
  return combination?.values?.map(({ optionName = '' }) => optionName) ?? []
}
