import { computed, signal } from '@preact/signals'
import { openScreen } from '../../../../app/open_screen'
import type { Handle } from '../../../../app/page_stack'
import { hasNoReply, NoReply } from '../../../../common/api/api_failure'
import { ignoreIfGone, ignoreIfMade } from '../../../../common/api/ignore_if_made'
import { knownFailures } from '../../../../common/api/known_failures'
import { recordIfLost, type SentRequest } from '../../../../common/api/late_request'
import { network } from '../../../../common/api/network'
import { CommonEventUtil } from '../../../../common/host/analytics/common_event_util'
import { LaunchUtils } from '../../../../common/host/launch_utils'
import type { MenuEntry } from '../../../../common/ui/buttons/icon_menu'
import { DialogEnum } from '../../../../common/ui/dialogs/dialog_enum'
import { DialogHelper } from '../../../../common/ui/dialogs/dialog_helper'
import { Loaded } from '../../../../common/ui/loaded'
import { OneChange } from '../../../../common/ui/one_change'
import { showFailure, toasts } from '../../../../common/ui/toasts/toasts'
import { findUntilArrived } from '../../../../common/ui/wait_for_late_request'
import { shareText } from '../../../../platform/share'
import { StoreRepository } from '../../../online_store/data/store_repository'
import { type EnteredBatch, isSameBatch } from '../../data/entered_batch'
import type { Batch, GalleryPicture, ProductDetail, Sku } from '../../data/product_detail'
import { ProductRepository } from '../../data/product_repository'
import { productHasOptions } from '../product_browser/product_price'

/** A batch that the owner has entered, with its SKU as it was then. */
interface NewBatch {
  batch: EnteredBatch
  before: Sku
}

interface UnsavedBatch extends NewBatch {
  /** The last batch for this SKU that got no reply. The owner may have corrected `batch` since. */
  lost?: (NewBatch & SentRequest) | undefined
}

export class ProductDetailsState {
  readonly product: Loaded<ProductDetail>
  /** True until the online store is known to be unpublished. */
  readonly isStorePublished = signal(true)
  readonly #chosenImage = signal<GalleryPicture | undefined>(undefined)
  /** The gallery picture that is shown large. At first, this is the first picture. */
  readonly selectedImage = computed(() => {
    const gallery = this.product.value.value?.imageGallery
    return gallery?.find(({ id }) => id === this.#chosenImage.value?.id) ?? gallery?.[0]
  })
  /** The page's menu. Until the product has loaded, it contains only the entry for deleting. */
  readonly menu = computed<readonly MenuEntry[]>(() => {
    const remove = {
      title: 'ডিলিট করুন',
      icon: 'assets/images/pos/ic_delete_green.svg',
      open: () => this.#delete(),
    }
    if (!this.product.value.value) return [remove]
    return [
      { title: 'এডিট করুন', icon: 'assets/images/edit_pen.svg', open: () => this.#edit() },
      remove,
      { title: 'শেয়ার করুন', icon: 'assets/images/pos/ic_share_green.svg', open: this.share },
    ]
  })
  readonly #repository = new ProductRepository()
  readonly #store = new StoreRepository()
  readonly #change = new OneChange()
  /**
   * By SKU id: entered batches that weren't saved or got no reply. The next stock form for the SKU starts with
   * this batch, unless the reloaded product contains it.
   */
  readonly #unsaved = new Map<number | undefined, UnsavedBatch>()

  constructor(
    private readonly page: Handle,
    readonly productId: string,
  ) {
    this.product = new Loaded(page, () => this.#fetchProduct())
    this.product.value.subscribe(product => this.#forgetStored(product?.variations))
    void this.#checkStore()
  }

  selectImage = (image: GalleryPicture) => {
    this.#chosenImage.value = image
  }

  /** Publishes the online store. Reads its state even after a failure, since the request may have arrived. */
  publishStore = async () => {
    await this.#change.run(() => this.#store.editSettings({ isWebstorePublished: 1 }))
    await this.#checkStore()
  }

  /** Publishes the product. If its stock isn't counted, asks the owner to add stock instead. */
  publish = async () => {
    const product = this.product.value.peek()
    if (!product?.variations?.every(isStockManaged)) {
      if (await this.#ask(DialogEnum.stockRequiredForPublish)) await this.#manageStock()
    } else {
      const publish = () => this.#repository.publishProduct(this.productId)
      await this.#update(publish, ({ isPublished }) => isPublished === true)
    }
  }

  openInStore = () => {
    const link = this.#storeLink()
    if (link) LaunchUtils.openUrl(link).catch(showFailure)
  }

  share = () => {
    const link = this.#storeLink()
    if (link) void shareText(link)
  }

  async addStock(sku: Sku) {
    const { appThumb: thumbnail, name: productName } = this.product.value.peek() ?? {}
    const combinationNames = sku.combination?.map(({ optionValueName = '' }) => optionValueName)
    const earlier = this.#unsaved.get(sku.skuId)
    const given = { thumbnail, productName, combinationNames, stockData: earlier?.batch }
    const batch = await openScreen('AddStockView', given).result
    if (!batch) return
    const unsaved: UnsavedBatch = { batch, before: sku, lost: earlier?.lost }
    this.#unsaved.set(sku.skuId, unsaved)
    if (!(await isOnline())) return
    const add = async () => {
      // Counts as a lost reply to this batch: `#update` then reads the product, and finds out if it was the same.
      if (unsaved.lost && (await this.#hasArrived(unsaved.lost))) throw new NoReply(knownFailures.generic)
      const send = () => this.#repository.addStock(this.productId, String(sku.skuId), batch)
      await recordIfLost(send, request => {
        unsaved.lost = { ...request, batch, before: sku }
      })
      this.#unsaved.delete(sku.skuId)
    }
    await this.#update(add, () => !this.#unsaved.has(sku.skuId))
  }

  /** Waits while the lost batch may still arrive. If it were sent again now, it could be added twice. */
  async #hasArrived(lost: NewBatch & SentRequest): Promise<boolean> {
    const find = async () => {
      const { variations = [] } = await this.#repository.getProductDetails(this.productId)
      return variations.find(sku => sku.skuId === lost.before.skuId && isStored(lost, sku))
    }
    return (await findUntilArrived(lost, find)) !== undefined
  }

  openLog = () => void openScreen('ProductLogView', { productId: this.productId })

  /**
   * Forgets the entered batches that the back-end has. Runs on every load, since a batch can't be recognised
   * any more once part of it was sold.
   */
  #forgetStored(skus: readonly Sku[] = []) {
    for (const sku of skus) {
      const unsaved = this.#unsaved.get(sku.skuId)
      if (unsaved && isStored(unsaved, sku)) {
        this.#unsaved.delete(sku.skuId)
        // The owner was asked to try again, and would add the batch twice.
        if (!this.#change.isRunning) toasts.showSuccess(DialogEnum.productUpdated.message)
      } else if (unsaved?.lost && isStored(unsaved.lost, sku)) unsaved.lost = undefined
    }
  }

  async #fetchProduct(): Promise<ProductDetail> {
    const product = await this.#repository.getProductDetails(this.productId)
    void tellViewed(product)
    return product
  }

  /** Reads whether the online store is published. */
  async #checkStore() {
    const settings = await this.#store.getCachedSettings()
    this.isStorePublished.value = settings?.isWebstorePublished === 1
  }

  async #delete() {
    if (!(await DialogHelper.ask(DialogEnum.productDeleteConfirm)) || !(await isOnline())) return
    const read = () => this.#repository.getProductDetails(this.productId)
    const remove = () => this.#repository.deleteProduct(this.productId).catch(ignoreIfGone(read))
    const isDeleted = await this.#change.run(remove, failure => {
      showFailure(failure)
      // The deletion may still arrive. The list below reloads and shows whether the product exists.
      if (hasNoReply(failure)) this.page.close()
    })
    if (!isDeleted) return
    toasts.showSuccess('পণ্য সফলভাবে ডিলিট হয়েছে')
    this.page.close()
  }

  /** Opens the stock form. With options, opens the product form, which lists all combinations. */
  async #manageStock() {
    const product = this.product.value.peek()
    const [sku] = product?.variations ?? []
    if (product && sku && !productHasOptions(product)) await this.addStock(sku)
    else await this.#edit()
  }

  async #edit() {
    const isChanged = await openScreen('EditProductView', { productId: this.productId }).result
    if (isChanged) await this.#change.run(this.#readAnew)
  }

  /**
   * Runs `work` and shows the changed product. After a lost reply, reads the product to find out whether the
   * change was made.
   */
  async #update(work: () => Promise<unknown>, isMade: (product: ProductDetail) => boolean) {
    const update = async () => {
      await work()
      await this.#readAnew()
    }
    const isThere = async () => {
      await this.#readAnew()
      const product = this.product.value.peek()
      return Boolean(product && isMade(product))
    }
    const isUpdated = await this.#change.run(() => update().catch(ignoreIfMade(isThere)))
    if (isUpdated) await this.#ask(DialogEnum.productUpdated)
  }

  #readAnew = () => {
    void this.#checkStore()
    return this.product.reloadOrClear()
  }

  /** Returns the product's link in the online store. If there is none, shows a message. */
  #storeLink(): string | undefined {
    const { webstoreLink, isPublished } = this.product.value.peek() ?? {}
    if (!webstoreLink) toasts.showWarning(isPublished ? knownFailures.noData : 'পণ্যটি পাবলিশ করুন')
    return webstoreLink
  }

  async #ask(dialog: DialogEnum) {
    return this.page.isOpen ? DialogHelper.ask(dialog, { hideCancel: true }) : undefined
  }
}

/** Returns true if the SKU contains the batch now. */
function isStored({ batch, before }: NewBatch, { batches = [] }: Sku) {
  const isNew = ({ id }: Batch) => !before.batches?.some(known => known.id === id)
  return batches.some(stored => isNew(stored) && isSameBatch(stored, batch))
}

/** The back-end sends "-" as the stock of a SKU whose units aren't counted. */
function isStockManaged({ stock }: Sku) {
  return stock !== undefined && !stock.includes('-')
}

async function isOnline(): Promise<boolean> {
  const isConnected = await network.check()
  if (!isConnected) toasts.showWarning('no internet')
  return isConnected
}

function tellViewed(product: ProductDetail): Promise<void> {
  return CommonEventUtil.logEvent('view_product_details', 'product_list', 'product_details', {
    product_name: product.name,
    total_stock: product.stock ?? 'null',
    is_published: product.isPublished ? '1' : '0',
    is_variant: productHasOptions(product) ? '1' : '0',
  })
}
