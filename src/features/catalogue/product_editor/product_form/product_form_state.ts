import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import type { ProductDetail } from '../../data/product_detail'
import { Offers } from '../offers'
import { DiscountState } from '../selling/discount_state'
import { isCounted, StockState, uncounted } from '../selling/stock_state'
import { WeightState } from '../selling/weight_state'
import { CombinationListState } from './combination_list_state'
import { fillForm } from './fill_form'
import { MoreInformationState } from './more_information_state'
import { PicturesState } from './pictures_state'
import { ProductFormEvents } from './product_form_events'
import { readForm } from './read_form'
import { saveProduct } from './save_product'
import { ShelfState } from './shelf_state'

/** The form of a new product, or of a stored one that is being changed. */
export class ProductFormState {
  readonly name = signal('')
  readonly description = signal<string | undefined>(undefined)
  readonly isVariationEnable = signal(false)
  readonly isPublish = signal(false)
  /** Price, discount, weight and stock are those of a product without options; options only hide them. */
  readonly sellingPrice = signal('')
  readonly wholesalePrice = signal('')
  readonly isNew: boolean
  readonly pictures: PicturesState
  readonly shelf: ShelfState
  readonly discount = new DiscountState(this.sellingPrice)
  readonly weight: WeightState
  readonly stock: StockState
  readonly combinationList: CombinationListState
  readonly more: MoreInformationState
  readonly isSaving = signal(false)

  readonly isNameError = signal(false)
  readonly isCategoryError = signal(false)
  readonly isPriceError = signal(false)
  readonly isWeightError = signal(false)
  readonly isStockValid = signal(true)
  readonly isVariationValid = signal(true)

  readonly isSaveEnable = computed(() => {
    const hasStock = this.stock.hasStock.value
    const hasCombinations = this.combinationList.combinations.value.length > 0
    if (this.name.value === '' || !this.shelf.selectedCategory.value) return false
    if (this.isPublish.value && !hasStock && !hasCombinations) return false
    if (this.isVariationEnable.value) return hasCombinations
    if (this.weight.weight.value === '' || this.sellingPrice.value === '') return false
    return !this.stock.isStockEnable.value || hasStock
  })
  readonly #offers: Offers
  readonly #events: ProductFormEvents

  constructor(
    private readonly page: Handle<boolean>,
    /** The screen that opened the form of a new product. */
    source: string,
    private readonly product?: ProductDetail,
  ) {
    this.isNew = !product
    this.#events = new ProductFormEvents(source)
    this.#offers = new Offers(page)
    this.pictures = new PicturesState(product?.appThumb)
    this.shelf = new ShelfState(page, this.isNew)
    this.weight = new WeightState(this.#offers)
    this.stock = new StockState({
      cancelled: this.isNew ? [] : uncounted,
      describe: () => ({ thumbnail: this.pictures.thumbUrl, productName: this.name.value }),
      onNone: () => {
        this.isPublish.value = false
      },
      staysOnWithoutBatch: !this.isNew,
    })
    this.combinationList = new CombinationListState(
      () => ({
        isPublish: this.isPublish.value,
        offers: this.#offers,
        appThumb: this.pictures.thumbUrl,
        productName: this.name.value,
      }),
      optionCount => {
        this.isVariationValid.value = true
        void this.#events.addVariationEvent(optionCount)
      },
    )
    this.more = new MoreInformationState(this.isNew)
    if (product) fillForm(this, product)
    page.onBack = this.leave
  }

  start = () => {
    void this.#events.viewProductAddEvent()
    this.shelf.load()
    this.#offers.askForWeightUnits()
  }

  editDescription = async () => {
    const description = this.description.value
    this.description.value =
      (await openScreen('AddProductDescription', { description }).result) ?? description
  }

  toggleVariation = async () => {
    const { combinations } = this.combinationList
    const losesCombinations = this.isVariationEnable.value && combinations.value.length > 0
    if (losesCombinations && (await DialogHelper.ask(DialogEnum.variationEnableConfirm)) !== 'first') return
    if (losesCombinations) combinations.value = []
    this.isVariationEnable.value = !this.isVariationEnable.value
  }

  /** The online store sells only what is counted. */
  togglePublish = async () => {
    const combinations = this.combinationList.combinations.value
    if (this.isPublish.value) this.isPublish.value = false
    else if (!this.stock.hasStock.value && combinations.length === 0) await this.#offerStock()
    else if (combinations.every(({ batches }) => isCounted(batches))) this.isPublish.value = true
    else await DialogHelper.ask(DialogEnum.stockNotManaged)
  }

  save = async () => {
    if (this.isSaving.value) return
    if (!this.isSaveEnable.value) return this.#markMissing()
    const { combinationList, discount } = this
    const isPriced = this.isVariationEnable.value ? combinationList.havePrices() : discount.isWithinPrice()
    if (!isPriced) return
    this.isSaving.value = true
    const isSaved = await saveProduct(readForm(this, this.product), this.#events, this.product?.id)
    this.isSaving.value = false
    if (!isSaved) return
    await DialogHelper.ask(this.isNew ? DialogEnum.productAdded : DialogEnum.productUpdated, {
      hideCancel: true,
    })
    this.page.close(true)
  }

  /** Whoever left while the product is on its way would never learn that it was saved. */
  leave = async () => {
    if (this.isSaving.value) return
    void this.#events.leaveFormDialogEvent()
    if ((await DialogHelper.ask(DialogEnum.leaveFormConfirm, { hideCancel: true })) !== 'second') return
    void this.#events.leaveFormConfirmEvent()
    this.page.close()
  }

  async #offerStock() {
    if ((await DialogHelper.ask(DialogEnum.stockRequiredForPublish)) !== 'first') return
    this.isPublish.value = true
    await this.stock.enterBatch(0)
  }

  #markMissing() {
    this.isNameError.value = this.name.value === ''
    this.isCategoryError.value = !this.shelf.selectedCategory.value
    this.isPriceError.value = this.sellingPrice.value === ''
    this.isWeightError.value = this.weight.weight.value === ''
    if (this.stock.isStockEnable.value) this.isStockValid.value = this.stock.hasStock.value
    if (this.isVariationEnable.value)
      this.isVariationValid.value = this.combinationList.combinations.value.length > 0
  }
}
