import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import type { ScreenArguments } from '../../../../app/screens'
import { realText } from '../../../../common/api/json_text'
import { readNumber } from '../../../../common/formats/amounts'
import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { askBeforeLeaving } from '../../../../common/ui/form/ask_before_leaving'
import { FieldForm } from '../../../../common/ui/form/field_form'
import { toasts } from '../../../../common/ui/toasts/toasts'
import type { EnteredCombination, EnteredPrices } from '../../data/entered_product'
import { DiscountState } from '../selling/discount_state'
import { isCounted, StockState, uncountedStock } from '../selling/stock_state'
import { WeightState } from '../selling/weight_state'
import { OptionValuesState } from './option_values_state'

/**
 * The state of the form for one combination of option values, with price and stock. Changes a copy of
 * `given.stored`.
 */
export class CombinationState {
  readonly form = new FieldForm()
  readonly values: OptionValuesState
  readonly sellingPrice = signal('')
  readonly wholesalePrice = signal('')
  readonly discount = new DiscountState(this.sellingPrice)
  readonly weight: WeightState
  readonly stock: StockState
  /** Only sets the colour of the save button. A tap always works, and says what is missing. */
  readonly looksComplete = computed(() => {
    if (this.sellingPrice.value === '' || this.weight.weight.value === '') return false
    return this.stock.isCounting.value ? this.stock.hasStock.value : this.values.missing.value === undefined
  })

  constructor(
    private readonly page: Handle<EnteredCombination | 'removed'>,
    private readonly given: ScreenArguments<'VariantView'>,
  ) {
    const { optionNames, stored, offers, appThumb: thumbnail, productName } = given
    this.values = new OptionValuesState(optionNames, stored?.values, offers)
    this.weight = new WeightState(offers)
    this.stock = new StockState({
      form: this.form,
      cancelled: uncountedStock,
      describe: () => ({ thumbnail, productName, combinationNames: this.values.names.value }),
    })
    if (stored) this.#fill(stored)
    askBeforeLeaving(page, this.form)
  }

  /** True if the combination is already in the product form, and can be removed from it. */
  get canDelete() {
    return this.given.stored !== undefined
  }

  start = () => {
    this.given.offers.askForOptions()
    this.given.offers.askForWeightUnits()
  }

  delete = async () => {
    if (await DialogHelper.ask(DialogEnum.variationDeleteConfirm)) this.page.close('removed')
  }

  save = () => {
    if (this.given.isPublished && !this.stock.hasStock.value)
      return void DialogHelper.ask(DialogEnum.stockNotManaged)
    const problem = this.#findProblem()
    if (problem !== undefined) return toasts.showError(problem)
    if (!this.discount.isWithinPrice()) return
    const combination = this.#entered()
    void this.#addCombinationEvent(combination)
    this.page.close(combination)
  }

  #fill({ channelData: [channel] = [], weight, weightUnit, batches = [] }: EnteredCombination) {
    this.sellingPrice.value = textOf(channel?.price)
    this.wholesalePrice.value = textOf(channel?.wholesalePrice)
    this.weight.weight.value = textOf(weight) || this.weight.weight.value
    this.weight.chooseUnit(weightUnit)
    this.stock.batches.value = batches
    this.stock.isCounting.value = isCounted(batches)
    if (!channel?.discount) return
    const { discount: amount, isPercentage = 1, discountDetails: details, discountEndDate: endDate } = channel
    const displayText = isPercentage ? `${realText(amount)}%` : `৳${realText(amount)}`
    this.discount.discountData.value = { amount, isPercentage, details, endDate, displayText }
  }

  #findProblem(): string | undefined {
    const missing = this.values.missing.value
    if (missing !== undefined) return `${missing} লিখুন`
    if (!((readNumber(this.sellingPrice.value) ?? 0) > 0)) return 'বিক্রয় মূল্য লিখুন'
    if (this.weight.weight.value === '') return 'ওজন লিখুন'
    if (this.stock.isCounting.value && !this.stock.hasStock.value) return 'স্টক ম্যানেজ করুন'
    return undefined
  }

  #entered(): EnteredCombination {
    const { stored } = this.given
    const batches = this.stock.batches.value
    return {
      ...stored,
      values: this.values.entered(),
      // Drops the online store's price. The counter's values are sent for it, as a new price.
      channelData: [this.#prices(stored?.channelData?.[0])],
      weight: readNumber(this.weight.weight.value),
      weightUnit: this.weight.weightUnit.value,
      batches,
      stock: batches[0] ? batches[0].amount : stored?.stock,
    }
  }

  #prices(stored: EnteredPrices | undefined): EnteredPrices {
    const discount = this.discount.discountData.value
    return {
      ...stored,
      price: readNumber(this.sellingPrice.value),
      wholesalePrice: readNumber(this.wholesalePrice.value),
      ...(discount && {
        discount: discount.amount,
        isPercentage: discount.isPercentage,
        discountDetails: discount.details,
        discountEndDate: discount.endDate,
      }),
    }
  }

  #addCombinationEvent({ values = [], lastBatch }: EnteredCombination) {
    return CommonEventUtil.logEvent('submit_combination_form', this.given.source, 'add_combination', {
      variation_count: String(values.length),
      stock: textOf(lastBatch?.amount) || 'null',
      has_discount: this.discount.discountData.value ? '1' : '0',
    })
  }
}

function textOf(amount: number | undefined): string {
  return amount === undefined ? '' : realText(amount)
}
