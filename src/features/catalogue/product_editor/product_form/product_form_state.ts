import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { failureText, isOutcomeUnknown, OwnerSignedOut } from '../../../../common/api/api_failure'
import { knownFailures } from '../../../../common/api/known_failures'
import { fireWhenClosed } from '../../../../common/events/fire_when_closed'
import { ProductChangeEvent } from '../../../../common/events/reload_events'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { FieldForm } from '../../../../common/ui/form/field_form'
import { Loaded } from '../../../../common/ui/loaded'
import { OneChange } from '../../../../common/ui/one_change'
import { toasts } from '../../../../common/ui/toasts/toasts'
import type { ProductDetail } from '../../data/product_detail'
import { ProductRepository } from '../../data/product_repository'
import { FormChoices } from '../form_choices'
import { DiscountState } from '../selling/discount_state'
import { isCounted, StockState, uncountedStock } from '../selling/stock_state'
import { WeightState } from '../selling/weight_state'
import { CategoryAndUnitState } from './category_and_unit_state'
import { CombinationListState } from './combination_list_state'
import { fillForm } from './fill_form'
import { MoreInformationState } from './more_information_state'
import { PicturesState } from './pictures_state'
import { ProductFormEvents } from './product_form_events'
import { ProductSaving } from './product_saving'
import { readForm } from './read_form'

type Part = 'name' | 'category' | 'price' | 'weight' | 'stock' | 'combinations' | 'publishing'

/** The state of the form for a new product, or for a stored one that is being edited. */
export class ProductFormState {
  readonly form = new FieldForm()
  readonly name = signal('')
  readonly description = signal<string | undefined>(undefined)
  readonly hasOptions = signal(false)
  readonly isPublished = signal(false)
  /** Price, discount, weight and stock are for products without options. Options only hide them. */
  readonly sellingPrice = signal('')
  readonly wholesalePrice = signal('')
  /** The stored product, loaded with the form since its stock may have changed. Undefined if `isNew`. */
  readonly stored: Loaded<ProductDetail> | undefined
  readonly isNew: boolean
  readonly pictures = new PicturesState()
  readonly categoryAndUnit: CategoryAndUnitState
  readonly discount = new DiscountState(this.sellingPrice)
  readonly weight: WeightState
  readonly stock: StockState
  readonly combinationList: CombinationListState
  readonly more: MoreInformationState
  /** True from the first attempt to save. Missing values aren't marked before. */
  readonly #isChecked = signal(false)
  readonly #missing = computed(() => this.#findMissing())
  readonly #offers: FormChoices
  readonly #events: ProductFormEvents
  readonly #saving = new ProductSaving()
  readonly #change = new OneChange({ onFailure: error => this.#tellFailure(error) })

  constructor(
    private readonly page: Handle<boolean>,
    /** The screen that opened the form. */
    source: string,
    productId?: string,
  ) {
    this.isNew = productId === undefined
    this.#events = new ProductFormEvents(source)
    this.#offers = new FormChoices(page)
    this.categoryAndUnit = new CategoryAndUnitState(page, this.isNew)
    this.weight = new WeightState(this.#offers)
    this.stock = new StockState({
      form: this.form,
      cancelled: this.isNew ? [] : uncountedStock,
      describe: () => ({ thumbnail: this.pictures.thumbUrl.value, productName: this.name.value }),
      onStockRemoved: () => {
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
    if (this.isNew) fireWhenClosed(page, new ProductChangeEvent())
  }

  /** False until a stored product has been loaded into the form. */
  get isFilled() {
    return !this.stored || this.stored.value.value !== undefined
  }

  get canSave() {
    return this.#missing.value.size === 0
  }

  isMarked = (part: Part) => this.#isChecked.value && this.#missing.value.has(part)

  start = () => {
    void this.#events.viewProductAddEvent()
    this.categoryAndUnit.load()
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

  /** Switches publishing on or off. The online store only sells products whose stock is counted. */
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
    if (!isPriced || !(await this.#change.run(() => this.#send()))) return
    await DialogHelper.ask(this.isNew ? DialogEnum.productAdded : DialogEnum.productUpdated, {
      hideCancel: true,
    })
    this.page.close(true)
  }

  /** Leaves the form after asking the owner. If the product may have been saved, the opener reloads it. */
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

  /** Shows that the product may not have been saved, unless another owner has signed in since. */
  #tellFailure(error: unknown) {
    if (error instanceof OwnerSignedOut) return
    console.error(error)
    void this.#events.addProductErrorEvent()
    toasts.showError(isOutcomeUnknown(error) ? failureText(error) : knownFailures.generic)
  }

  async #offerStock() {
    if (!(await DialogHelper.ask(DialogEnum.stockRequiredForPublish))) return
    this.isPublished.value = true
    // In a product with options, the stock is entered for each combination.
    await (this.hasOptions.value ? this.combinationList.enterOptions() : this.stock.enterBatch(0))
  }

  #findMissing(): ReadonlySet<Part> {
    const hasOptions = this.hasOptions.value
    const hasStock = this.stock.hasStock.value
    const isCounting = this.stock.isCounting.value
    const hasCombinations = this.combinationList.combinations.value.length > 0
    const isMissing: Record<Part, boolean> = {
      name: this.name.value === '',
      category: !this.categoryAndUnit.selectedCategory.value,
      price: !hasOptions && this.sellingPrice.value === '',
      weight: !hasOptions && this.weight.weight.value === '',
      stock: !hasOptions && isCounting && !hasStock,
      combinations: hasOptions && !hasCombinations,
      // A product may have been published although its stock was never counted.
      publishing: this.isPublished.value && !hasOptions && !isCounting && !hasStock,
    }
    return new Set((Object.keys(isMissing) as Part[]).filter(part => isMissing[part]))
  }
}
