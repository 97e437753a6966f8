import { computed, signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import type { ScreenArguments } from '../../../../app/screens'
import { realText } from '../../../../common/api/json_text'
import { StringExtension } from '../../../../common/formats/all_extension'
import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { VariationData, VariationDataChannelData } from '../../data/variation_data'
import { DiscountState } from '../selling/discount_state'
import { isCounted, StockState, uncounted } from '../selling/stock_state'
import { WeightState } from '../selling/weight_state'
import { OptionValuesState } from './option_values_state'

/** One combination of option values with its price and stock. The given one stays untouched. */
export class VariantState {
  readonly values: OptionValuesState
  readonly sellingPrice = signal('')
  readonly wholesalePrice = signal('')
  readonly discount = new DiscountState(this.sellingPrice)
  readonly weight: WeightState
  readonly stock: StockState
  /** Colours the button; a tap says what is missing. */
  readonly isSaveEnabled = computed(() => {
    if (this.sellingPrice.value === '' || this.weight.weight.value === '') return false
    return this.stock.isStockEnable.value
      ? this.stock.hasStock.value
      : this.values.missing.value === undefined
  })

  constructor(
    private readonly page: Handle<VariationData>,
    private readonly given: ScreenArguments<'VariantView'>,
  ) {
    const { optionNames, variationData, offers, appThumb: thumbnail, productName } = given
    this.values = new OptionValuesState(optionNames, variationData?.combination, offers)
    this.weight = new WeightState(offers)
    this.stock = new StockState({
      cancelled: uncounted,
      describe: () => ({ thumbnail, productName, combinationNames: this.values.names.value }),
    })
    if (variationData) this.#fill(variationData)
  }

  /** Only a combination that the form holds already can be taken out of it. */
  get canDelete() {
    return this.given.variationData !== undefined
  }

  start = () => {
    this.given.offers.askForOptions()
    this.given.offers.askForWeightUnits()
  }

  delete = async () => {
    const { variationData } = this.given
    if (!variationData || (await DialogHelper.ask(DialogEnum.variationDeleteConfirm)) !== 'second') return
    this.page.close({ ...variationData, removeRequested: true })
  }

  save = () => {
    if (this.given.isPublish && !this.stock.hasStock.value)
      return void DialogHelper.ask(DialogEnum.stockNotManaged)
    const problem = this.#findProblem()
    if (problem !== undefined) return ToastUtils.instance.showError(problem)
    if (!this.discount.isWithinPrice()) return
    const variation = this.#variation()
    void this.#addCombinationEvent(variation)
    this.page.close(variation)
  }

  #fill({ channelData: [channel] = [], weight, weightUnit, batches = [] }: VariationData) {
    this.sellingPrice.value = textOf(channel?.price)
    this.wholesalePrice.value = textOf(channel?.wholesalePrice)
    this.weight.weight.value = textOf(weight) || this.weight.weight.value
    this.weight.chooseUnit(weightUnit)
    if (isCounted(batches)) {
      this.stock.stockList.value = batches
      this.stock.isStockEnable.value = true
    }
    if (!channel?.discount) return
    const { discount: amount, isPercentage = 1, discountDetails: details, discountEndDate: endDate } = channel
    const displayText = isPercentage ? `${realText(amount)}%` : `৳${realText(amount)}`
    this.discount.discountData.value = { amount, isPercentage, details, endDate, displayText }
  }

  #findProblem(): string | undefined {
    const missing = this.values.missing.value
    if (missing !== undefined) return `${missing} লিখুন`
    if (!((StringExtension.toDouble(this.sellingPrice.value) ?? 0) > 0)) return 'বিক্রয় মূল্য লিখুন'
    if (this.weight.weight.value === '') return 'ওজন লিখুন'
    if (this.stock.isStockEnable.value && !this.stock.hasStock.value) return 'স্টক ম্যানেজ করুন'
    return undefined
  }

  #variation(): VariationData {
    const { variationData } = this.given
    const batches = this.stock.stockList.value
    const isAsStored = this.values.isAsStored()
    return {
      removeRequested: false,
      isVariationChanged: false,
      ...variationData,
      combination: this.values.combination(),
      // The online price is sent anew.
      channelData: [this.#channel(variationData?.channelData?.[0])],
      weight: StringExtension.toDouble(this.weight.weight.value),
      weightUnit: this.weight.weightUnit.value,
      // To the back-end another value makes another combination, whose batches it doesn't know yet.
      batches: batches.map(batch => (isAsStored ? batch : { ...batch, id: undefined })),
      stock: batches[0] ? batches[0].amount : variationData?.stock,
    }
  }

  #channel(stored: VariationDataChannelData | undefined): VariationDataChannelData {
    const discount = this.discount.discountData.value
    return {
      ...stored,
      price: StringExtension.toDouble(this.sellingPrice.value),
      wholesalePrice: StringExtension.toDouble(this.wholesalePrice.value),
      ...(discount && {
        discount: discount.amount,
        isPercentage: discount.isPercentage,
        discountDetails: discount.details,
        discountEndDate: discount.endDate,
      }),
    }
  }

  #addCombinationEvent({ combination = [], stockData }: VariationData) {
    return CommonEventUtil.logEvent('submit_combination_form', this.given.source, 'add_combination', {
      variation_count: String(combination.length),
      stock: textOf(stockData?.amount) || 'null',
      has_discount: this.discount.discountData.value ? '1' : '0',
    })
  }
}

function textOf(amount: number | undefined): string {
  return amount === undefined ? '' : realText(amount)
}
