/*
 * Holds the state of a product's page in signals and answers its presenter through the view
 * methods. A successful change doesn't alter the product here: it opens a dialog, and confirming
 * that dialog loads the product anew. This object is also the listener of its dialogs, so the
 * dialog's own value decides what a button leads to. Screens opened from here give back a result,
 * and without one nothing is changed.
 */
import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { failureText } from '../../../../common/api/api_failure'
import { Constants } from '../../../../common/formats/constants'
import { LaunchUtils } from '../../../../common/host/launch_utils'
import type { IconMenu } from '../../../../common/ui/buttons/icon_menu'
import { BasicProgressDialog } from '../../../../common/ui/dialogs/basic_progress_dialog'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { type DialogEventInterface, DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import { shareText } from '../../../../platform/share'
import type {
  Gallery,
  ProductDetail,
  ProductDetailsResponse,
  Variations,
} from '../../data_layer/catalogue/product/product_detail'
import { productHasOptions } from '../product_browser/product_price'
import { ProductDetailsPresenter, type ProductDetailsViewInterface } from './product_details_presenter'

/**
 * selectMenu compares entries by identity, so these very objects have to come back from the menu,
 * not copies of them.
 */
const menu = {
  edit: { title: 'এডিট করুন', icon: 'assets/images/edit_pen.svg' },
  delete: { title: 'ডিলিট করুন', icon: 'assets/images/pos/ic_delete_green.svg' },
  share: { title: 'শেয়ার করুন', icon: 'assets/images/pos/ic_share_green.svg' },
}

export class ProductDetailsState implements ProductDetailsViewInterface, DialogEventInterface {
  /** Nothing until the first reply has come. */
  readonly product = signal<ProductDetail | undefined>(undefined)
  /** Counts as published until it is known. */
  readonly isStorePublished = signal(true)
  readonly #chosenImage = signal<Gallery | undefined>(undefined)
  /** The picture of the gallery that is shown large: at first its first one. */
  readonly selectedImage = computed(() => {
    // The choice is looked up by id in the current gallery, so after a reload the fresh entry is
    // shown. When no entry matches, the first one is taken, and without a gallery the value is
    // undefined.
    const gallery = this.product.value?.imageGallery
    return gallery?.find(({ id }) => id === this.#chosenImage.value?.id) ?? gallery?.[0]
  })
  /** What can't be done without the product is missing until it is there. */
  readonly menuEntries = computed(() => (this.product.value ? Object.values(menu) : [menu.delete]))
  /**
   * Handing over this so early works because the presenter's constructor only stores it and calls
   * nothing on it.
   */
  readonly #presenter = new ProductDetailsPresenter(this)
  readonly #progressDialog = new BasicProgressDialog()

  constructor(
    private readonly page: Handle,
    readonly productId: string,
  ) {}

  /** The store's state is asked for at the same time, so that its banner stands when the product appears. */
  load = () => {
    void this.#presenter.getProductDetailsApi(this.productId)
    void this.#presenter.getPublishStatus()
  }

  onStartLoading() {
    // The dialog appears only for a reload, when a product is already on the page. onStopLoading
    // runs after the first load too, when this dialog was never opened.
    if (this.product.value) this.#progressDialog.onStartShowing()
  }

  onStopLoading() {
    this.#progressDialog.onStopLoading()
  }

  onSetData({ product }: ProductDetailsResponse) {
    // A reply without a product leaves the old one on show, and one that arrives after the page
    // has closed is dropped.
    if (!product || !this.page.isOpen) return
    this.product.value = product
    // Runs for each load that brings a product, so a reload after a change logs another view.
    void this.#presenter.viewProductDetailsEvent(
      product.name,
      product.stock,
      product.isPublished ? '1' : '0',
      productHasOptions(product) ? '1' : '0',
    )
  }

  publishStatusLoaded(isPublished: boolean) {
    this.isStorePublished.value = isPublished
  }

  publishStatusUpdated() {
    // The status is fetched again rather than set to true, so the banner follows what the back-end
    // reports.
    void this.#presenter.getPublishStatus()
  }

  onPublishSuccess() {
    this.#ask(DialogEnum.productUpdated)
  }

  onPublishFailure(message: string) {
    ToastUtils.instance.showError(message)
  }

  onStockSuccess() {
    this.#ask(DialogEnum.productUpdated)
  }

  onStockFailure(message: string) {
    ToastUtils.instance.showError(message)
  }

  onDeleteSuccess() {
    this.page.close()
  }

  onEventClick(dialog: DialogEnum) {
    if (dialog === DialogEnum.productUpdated) this.load()
    if (dialog === DialogEnum.stockRequiredForPublish) this.#manageStock()
  }

  onDismissClick(dialog: DialogEnum) {
    // Here it is the dismissing button that deletes. onEventClick does nothing for this dialog, so
    // swapping the two handlers would turn its meaning round.
    if (dialog === DialogEnum.productDeleteConfirm) void this.#presenter.deleteProduct(this.productId)
  }

  selectImage = (image: Gallery) => {
    this.#chosenImage.value = image
  }

  selectMenu = (entry: IconMenu) => {
    if (entry === menu.edit) void this.#edit()
    if (entry === menu.delete) DialogHelper.showAlert(DialogEnum.productDeleteConfirm, this)
    if (entry === menu.share) this.share()
  }

  publishStore = () => void this.#presenter.updateWebStorePublish()

  /** The online store sells only what is counted. */
  publish = () => {
    // Without a product or a list of variations the condition is undefined, and the owner is asked
    // for stock. One uncounted variation is enough for that too, whereas an empty list passes, as
    // every is true for it.
    if (this.product.value?.variations?.every(isStockManaged))
      void this.#presenter.publishProduct(this.productId)
    else this.#ask(DialogEnum.stockRequiredForPublish)
  }

  openInStore = () => {
    const link = this.#storeLink()
    if (link) LaunchUtils.openUrl(link).catch(error => ToastUtils.instance.showError(failureText(error)))
  }

  share = () => {
    const link = this.#storeLink()
    if (link) void shareText(link)
  }

  async addStock({ skuId, combination }: Variations) {
    const { appThumb: thumbnail, name: productName } = this.product.value ?? {}
    const combinationNames = combination?.map(({ optionValueName = '' }) => optionValueName)
    const stockData = await openScreen('AddStockView', { thumbnail, productName, combinationNames }).result
    // Closing the form without a result leaves the stock as it is.
    if (stockData) await this.#presenter.updateProductStock(String(skuId), this.productId, stockData)
  }

  openLog = () => void openScreen('ProductLogView', { productId: this.productId })

  /** Each combination has a stock of its own, which the product's form shows together. */
  #manageStock() {
    const product = this.product.value
    const [sku] = product?.variations ?? []
    // Without options the first variation is the one to be counted, so its stock form opens
    // directly. In the other cases the edit form opens, provided there is a product.
    if (product && sku && !productHasOptions(product)) void this.addStock(sku)
    else void this.#edit()
  }

  async #edit() {
    const product = this.product.value
    // The product is loaded again only when the form closes with a result that counts as true.
    if (product && (await openScreen('EditProductView', { product }).result)) this.load()
  }

  /** Customers can only be led to what the store shows. */
  #storeLink(): string | undefined {
    const { webstoreLink, isPublished } = this.product.value ?? {}
    // A published product without a link is reported as a data error, and an unpublished one with
    // the request to publish it. Callers only have to skip their action, as the message has been
    // shown.
    if (!webstoreLink) ToastUtils.instance.showWarning(isPublished ? Constants.dataError : 'পণ্যটি পাবলিশ করুন')
    return webstoreLink
  }

  #ask(dialog: DialogEnum) {
    // A change can outlast the page, and its dialog mustn't open over another one.
    if (this.page.isOpen) DialogHelper.showAlert(dialog, this, { hideCancel: true })
  }
}

function isStockManaged({ stock }: Variations) {
  // Stock is text here: "0" and "12" count as managed, "null" and "-3" don't, since a minus sign
  // anywhere rules a value out.
  return stock !== 'null' && !stock.includes('-')
}
