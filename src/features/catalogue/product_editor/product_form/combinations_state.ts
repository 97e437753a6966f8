import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { ScreenArguments } from '../../../../app/screens'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { VariationData } from '../../data/variation_data'

type About = Pick<ScreenArguments<'VariantView'>, 'isPublish' | 'offers' | 'appThumb' | 'productName'>

/** The combinations of a product with options, each entered on a page of its own. */
export class CombinationsState {
  readonly variationList = signal<readonly VariationData[]>([])
  /** All combinations have the same options. */
  readonly optionNames = computed(() => optionNamesOf(this.variationList.value[0]))

  constructor(
    /** What the pages need to know of the product. */
    private readonly about: () => About,
    private readonly onOptionsGiven: (optionCount: number) => void,
  ) {}

  /** Leads through the options to one more combination. */
  enterOptions = async () => {
    const { isPublish, offers } = this.about()
    const optionNames = this.optionNames.value
    const variation = await openScreen('VariationView', { optionNames, isPublish, offers }).result
    if (!variation) return
    // The combinations so far have values for other options.
    const others = variation.isVariationChanged ? [] : this.variationList.value
    this.variationList.value = [...others, variation]
    this.onOptionsGiven(this.optionNames.value.length)
  }

  add = async () => {
    const variation = await this.#enter({ optionNames: this.optionNames.value })
    if (variation) this.variationList.value = [...this.variationList.value, variation]
  }

  change = async (variationData: VariationData) => {
    const changed = await this.#enter({ optionNames: optionNamesOf(variationData), variationData })
    if (!changed) return
    this.variationList.value = this.variationList.value.flatMap(variation => {
      if (variation !== variationData) return variation
      return changed.removeRequested ? [] : changed
    })
  }

  /** False, with a message, when one has no price: it may have been stored without. */
  havePrices(): boolean {
    const havePrices = this.variationList.value.every(
      ({ channelData }) => channelData?.[0]?.price !== undefined,
    )
    if (!havePrices) ToastUtils.instance.showError('বিক্রয় মূল্য লিখুন')
    return havePrices
  }

  #enter(given: Pick<ScreenArguments<'VariantView'>, 'optionNames' | 'variationData'>) {
    return openScreen('VariantView', { ...this.about(), ...given, source: 'product_add' }).result
  }
}

function optionNamesOf(variation: VariationData | undefined): string[] {
  return variation?.combination?.map(({ optionName = '' }) => optionName) ?? []
}
