/*
 * Carries the requests of a product's page to the repositories and answers through the view
 * interface. Reading calls tell the view directly, whereas every change goes through #change,
 * which lets one run at a time and holds back its outcome until the progress dialog has been told
 * to stop. Repository calls that answer by callback become promises in settled, so both kinds end
 * in the same pair of handlers.
 */
import { ApiFailure, failureText } from '../../../../common/api/api_failure'
import { type JsonInput, real, toJsonText } from '../../../../common/api/json_text'
import { NetworkChecker } from '../../../../common/api/network_checker'
import { Constants } from '../../../../common/formats/constants'
import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import { BasicProgressDialog } from '../../../../common/ui/dialogs/basic_progress_dialog'
import { ToastUtils } from '../../../../common/ui/toasts/toast_utils'
import type { ProductDetailsResponse } from '../../data_layer/catalogue/product/product_detail'
import { ProductRepository } from '../../data_layer/catalogue/product/product_repository'
import type { StockData } from '../../data_layer/catalogue/stock_data'
import { WebStoreRepository } from '../../data_layer/web_store/web_store_repository'

/**
 * What the page has to offer the presenter. Publishing the store and deleting have no failure
 * method here: the first stays silent, and the second shows its message as a toast.
 */
export interface ProductDetailsViewInterface {
  onStartLoading(): void
  /** Also after a failure, of which nothing else is told. */
  onStopLoading(): void
  onSetData(reply: ProductDetailsResponse): void
  publishStatusLoaded(isPublished: boolean): void
  publishStatusUpdated(): void
  onPublishSuccess(): void
  onPublishFailure(message: string): void
  onStockSuccess(): void
  onStockFailure(message: string): void
  onDeleteSuccess(): void
}

/** Loads one product and changes it: one change at a time, each behind the progress dialog. */
export class ProductDetailsPresenter {
  readonly #repository = new ProductRepository()
  readonly #webRepository = new WebStoreRepository()
  readonly #progressDialog = new BasicProgressDialog()
  #isChanging = false

  constructor(private readonly view: ProductDetailsViewInterface) {}

  async getProductDetailsApi(productId: string): Promise<void> {
    this.view.onStartLoading()
    try {
      const reply = await this.#repository.getProductDetails(productId)
      // Loading ends before the data is handed over. An error thrown by onSetData also lands in
      // the catch below, so onStopLoading may come twice for one load.
      this.view.onStopLoading()
      this.view.onSetData(reply)
    } catch (error) {
      console.error(error)
      this.view.onStopLoading()
    }
  }

  async viewProductDetailsEvent(
    productName: string | undefined,
    totalStock: string,
    isPublished: '0' | '1',
    isVariant: '0' | '1',
  ): Promise<void> {
    const data = {
      product_name: productName,
      total_stock: totalStock,
      is_published: isPublished,
      is_variant: isVariant,
    }
    await CommonEventUtil.logEvent('view_product_details', 'product_list', 'product_details', data)
  }

  /** Whether customers can see the online store at all. */
  async getPublishStatus(): Promise<void> {
    const settings = await this.#webRepository.getWebStoreSettingsFetch()
    // Missing settings, and any value other than the number 1, count as unpublished.
    this.view.publishStatusLoaded(settings?.isWebstorePublished === 1)
  }

  /** After a failure the banner is still there, and says enough. */
  updateWebStorePublish(): Promise<void> {
    // An empty answer is no success: the view then hears nothing, just as after a failure.
    return this.#change(
      () => this.#webRepository.postStoreSettingsEditApiCall({ webStorePublish: 1 }),
      settings => settings && this.view.publishStatusUpdated(),
      () => {},
    )
  }

  publishProduct(productId: string): Promise<void> {
    return this.#change(
      async () => {
        const { message } = await this.#repository.publishProduct(productId)
        // A reply without a message counts as a failure although the request went through. Thrown
        // inside the request, it reaches onPublishFailure like any other error.
        if (message === undefined) throw new ApiFailure(Constants.genericError)
      },
      () => this.view.onPublishSuccess(),
      message => this.view.onPublishFailure(message),
    )
  }

  async updateProductStock(skuId: string, productId: string, stockData: StockData): Promise<void> {
    // Asked before #change, so that being offline neither shows the progress dialog nor blocks
    // another change.
    if (!(await isOnline())) return
    const batch = prepareStockData(skuId, stockData)
    // heardBy is the pair of callbacks that settled supplies, failure first. The repository takes
    // them as its last two arguments in that order.
    await this.#change(
      () => settled((...heardBy) => this.#repository.updateProductStock(productId, batch, ...heardBy)),
      () => this.view.onStockSuccess(),
      message => {
        ToastUtils.instance.showError(message)
        this.view.onStockFailure(message)
      },
    )
  }

  async deleteProduct(productId: string): Promise<void> {
    if (!(await isOnline())) return
    await this.#change(
      () => settled((...heardBy) => this.#repository.deleteProduct(productId, ...heardBy)),
      () => {
        ToastUtils.instance.showSuccess('পণ্য সফলভাবে ডিলিট হয়েছে')
        this.view.onDeleteSuccess()
      },
      ToastUtils.instance.showError,
    )
  }

  /** The back key can close the progress dialog: until the answer is there, another change is ignored. */
  async #change<Answer>(
    request: () => Promise<Answer>,
    onSuccess: (answer: Answer) => void,
    onFailure: (message: string) => void,
  ): Promise<void> {
    // The flag is tested and set before the first await, so a second tap can't slip in between.
    // The promise of an ignored call resolves without either handler, so a caller can't tell it
    // from a finished change.
    if (this.#isChanging) return
    this.#isChanging = true
    await this.#progressDialog.onStartShowing()
    // Each outcome is wrapped in a function instead of being handled at once. An error thrown by
    // onSuccess is therefore not mistaken for a failed request.
    const tell = await request().then(
      answer => () => onSuccess(answer),
      error => () => onFailure(failureText(error)),
    )
    await this.#progressDialog.onStopLoading()
    this.#isChanging = false
    // Comes after the flag is cleared, because a handler may start the next change, which would
    // otherwise be ignored.
    tell()
  }
}

/** How the batch was paid travels as JSON text inside the JSON. */
function prepareStockData(skuId: string, stockData: StockData): { readonly [name: string]: JsonInput } {
  const {
    amount = 0,
    buyingPrice = 0,
    selectedAccount,
    supplierID,
    transactionType,
    amountCleared,
  } = stockData
  // A key whose value is undefined is left out by the spread. The test is against undefined and
  // not for truth, so an amountCleared of 0 is still sent.
  const accounting = {
    ...(selectedAccount?.key !== undefined && { from_account: selectedAccount.key }),
    supplier_id: supplierID,
    transaction_type: transactionType,
    ...(amountCleared !== undefined && { amount_cleared: real(amountCleared) }),
  }
  return {
    sku_id: skuId,
    stock: real(amount),
    cost: real(buyingPrice),
    accounting_info: toJsonText(accounting),
  }
}

async function isOnline(): Promise<boolean> {
  const isConnected = await NetworkChecker.instance.check()
  if (!isConnected) ToastUtils.instance.showWarning('no internet')
  return isConnected
}

/**
 * Turns a call that answers through callbacks into a promise. The failure message is wrapped in an
 * ApiFailure, since #change reads its text from the error. The first callback decides, and later
 * ones have no effect.
 */
function settled(
  ask: (onFailure: (message: string) => void, onSuccess: () => void) => Promise<void>,
): Promise<void> {
  return new Promise((resolve, reject) => void ask(message => reject(new ApiFailure(message)), resolve))
}
