import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { OwnerHasLeft } from '../../../../common/api/api_failure'
import { knownFailures } from '../../../../common/api/known_failures'
import { ProductChangeEvent } from '../../../../common/events/reload_events'
import { tellWhenLeft } from '../../../../common/events/tell_when_left'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { FieldForm } from '../../../../common/ui/form/field_form'
import { Loaded } from '../../../../common/ui/loaded'
import { OneChange } from '../../../../common/ui/one_change'
import { toasts } from '../../../../common/ui/toasts/toasts'
import type { ProductDetail } from '../../data/product_detail'
import { ProductRepository } from '../../data/product_repository'
import { Offers } from '../offers'
import { DiscountState } from '../selling/discount_state'
import { isCounted, StockState, uncounted } from '../selling/stock_state'
import { WeightState } from '../selling/weight_state'
import { CombinationListState } from './combination_list_state'
import { fillForm } from './fill_form'
import { MoreInformationState } from './more_information_state'
import { PicturesState } from './pictures_state'
import { ProductFormEvents } from './product_form_events'
import { ProductSaving } from './product_saving'
import { readForm } from './read_form'
import { ShelfState } from './shelf_state'

type Part = 'name' | 'category' | 'price' | 'weight' | 'stock' | 'combinations' | 'publishing'

/** The form of a new product, or of a stored one that is being changed. */
export class ProductFormState {
  readonly form = new FieldForm()
  readonly name = signal('')
  readonly description = signal<string | undefined>(undefined)
  readonly hasOptions = signal(false)
  readonly isPublished = signal(false)
  /** Price, discount, weight and stock are those of a product without options; options only hide them. */
  readonly sellingPrice = signal('')
  readonly wholesalePrice = signal('')
  /** The stored product, read as the form opens: its stock may have been sold since it was last on show. */
  readonly stored: Loaded<ProductDetail> | undefined
  readonly isNew: boolean
  readonly pictures = new PicturesState()
  readonly shelf: ShelfState
  readonly discount = new DiscountState(this.sellingPrice)
  readonly weight: WeightState
  readonly stock: StockState
  readonly combinationList: CombinationListState
  readonly more: MoreInformationState
  /** What is missing is marked from the first try to save on. */
  readonly #isChecked = signal(false)
  readonly #missing = computed(() => this.#findMissing())
  readonly #offers: Offers
  readonly #events: ProductFormEvents
  readonly #saving = new ProductSaving()
  readonly #change = new OneChange({ onFailure: error => this.#tellFailure(error) })

  constructor(
    private readonly page: Handle<boolean>,
    /** The screen that opened the form of a new product. */
    source: string,
    productId?: string,
  ) {
    this.isNew = productId === undefined
    this.#events = new ProductFormEvents(source)
    this.#offers = new Offers(page)
    this.shelf = new ShelfState(page, this.isNew)
    this.weight = new WeightState(this.#offers)
    this.stock = new StockState({
      form: this.form,
      cancelled: this.isNew ? [] : uncounted,
      describe: () => ({ thumbnail: this.pictures.thumbUrl.value, productName: this.name.value }),
      onNone: () => {
        this.isPublished.value = false
      },
      staysOnWithoutBatch: !this.isNew,
    })
    this.combinationList = new CombinationListState(
      () => ({
        isPublished: this.isPublished.value,
        offers: this.#offers,
        appThumb: this.pictures.thumbUrl.value,
        productName: this.name.value,
      }),
      optionCount => void this.#events.addVariationEvent(optionCount),
    )
    this.more = new MoreInformationState(this.isNew)
    if (productId !== undefined) {
      this.stored = new Loaded(page, () => new ProductRepository().getProductDetails(productId))
      this.stored.value.subscribe(product => product && fillForm(this, product))
    }
    page.onBack = this.leave
    if (this.isNew) tellWhenLeft(page, new ProductChangeEvent())
  }

  /** A stored product has to be read first. */
  get isFilled() {
    return !this.stored || this.stored.value.value !== undefined
  }

  get canSave() {
    return this.#missing.value.size === 0
  }

  isMarked = (part: Part) => this.#isChecked.value && this.#missing.value.has(part)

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

  toggleOptions = async () => {
    const { combinations } = this.combinationList
    const losesCombinations = this.hasOptions.value && combinations.value.length > 0
    if (losesCombinations && !(await DialogHelper.ask(DialogEnum.variationEnableConfirm))) return
    if (losesCombinations) combinations.value = []
    this.hasOptions.value = !this.hasOptions.value
  }

  /** The online store sells only what is counted. */
  togglePublish = async () => {
    const combinations = this.combinationList.combinations.value
    if (this.isPublished.value) this.isPublished.value = false
    else if (!this.stock.hasStock.value && combinations.length === 0) await this.#offerStock()
    else if (combinations.every(({ batches }) => isCounted(batches))) this.isPublished.value = true
    else await DialogHelper.ask(DialogEnum.stockNotManaged)
  }

  save = async () => {
    this.#isChecked.value = true
    if (!this.form.validate() || !this.canSave) return
    const isPriced = this.hasOptions.value ? this.combinationList.havePrices() : this.discount.isWithinPrice()
    if (!isPriced || !(await this.#change.make(() => this.#send()))) return
    await DialogHelper.ask(this.isNew ? DialogEnum.productAdded : DialogEnum.productUpdated, {
      hideCancel: true,
    })
    this.page.close(true)
  }

  /** Whoever may have saved something lets the opener load anew what it shows. */
  leave = async () => {
    if (!this.isFilled) return this.page.close()
    void this.#events.leaveFormDialogEvent()
    if (!(await DialogHelper.ask(DialogEnum.leaveFormConfirm, { hideCancel: true }))) return
    void this.#events.leaveFormConfirmEvent()
    this.page.close(this.#saving.isUncertain || undefined)
  }

  async #send() {
    const opened = this.stored?.value.peek()
    const product = readForm(this, opened)
    void this.#events.addProductSubmitEvent(product)
    await this.#saving.save(product, opened)
    void this.#events.addProductSuccessEvent(this.isNew ? product : undefined)
  }

  /** Whoever is here after another owner has left has saved nothing. */
  #tellFailure(error: unknown) {
    if (error instanceof OwnerHasLeft) return
    console.error(error)
    void this.#events.addProductErrorEvent()
    toasts.showError(knownFailures.generic)
  }

  async #offerStock() {
    if (!(await DialogHelper.ask(DialogEnum.stockRequiredForPublish))) return
    this.isPublished.value = true
    // Of a product with options, each combination has a stock of its own.
    await (this.hasOptions.value ? this.combinationList.enterOptions() : this.stock.enterBatch(0))
  }

  #findMissing(): ReadonlySet<Part> {
    const hasOptions = this.hasOptions.value
    const hasStock = this.stock.hasStock.value
    const isCounting = this.stock.isCounting.value
    const hasCombinations = this.combinationList.combinations.value.length > 0
    const isMissing: Record<Part, boolean> = {
      name: this.name.value === '',
      category: !this.shelf.selectedCategory.value,
      price: !hasOptions && this.sellingPrice.value === '',
      weight: !hasOptions && this.weight.weight.value === '',
      stock: !hasOptions && isCounting && !hasStock,
      combinations: hasOptions && !hasCombinations,
      // A product may have been published without ever having been counted.
      publishing: this.isPublished.value && !hasOptions && !isCounting && !hasStock,
    }
    return new Set((Object.keys(isMissing) as Part[]).filter(part => isMissing[part]))
  }
}
