import { Page } from '../../../../app/page'
import { usePageState } from '../../../../app/use_page_state'
import { AssetImage } from '../../../../assets/asset_image'
import { Button } from '../../../../common/ui/buttons/button'
import { ButtonBar } from '../../../../common/ui/buttons/button_bar'
import { IconMenuButton } from '../../../../common/ui/buttons/icon_menu'
import { PageButton } from '../../../../common/ui/buttons/page_button'
import { useGuardedTap } from '../../../../common/ui/buttons/use_guarded_tap'
import { NetworkImage } from '../../../../common/ui/images/network_image'
import { LoadedView } from '../../../../common/ui/loaded_view'
import { PublishStoreBanner } from '../../../../common/ui/notices/store_banners'
import { SecureBadge } from '../../../../common/ui/page_states/secure_badge'
import { ProgressCircle } from '../../../../common/ui/progress_circle'
import type { ProductDetail } from '../../data/product_detail'
import { stockText } from '../product_browser/product_price'
import { moneyText } from './amount_texts'
import { FittedLine } from './fitted_line'
import './product_details_view.css'
import { ProductDetailsState } from './product_details_state'
import { ProductImageGalleryList } from './product_image_gallery_list'
import { SkuCard } from './sku_card'

export function ProductDetailsView({ productId }: { productId: string }) {
  const state = usePageState('ProductDetailsView', page => new ProductDetailsState(page, productId))
  const product = state.product.value.value
  return (
    <Page
      title="পণ্যের বিস্তারিত"
      actions={<IconMenuButton entries={state.menu.value} />}
      footer={product && <Actions state={state} isPublished={product.isPublished === true} />}
    >
      <LoadedView of={state.product}>{shown => <Details state={state} product={shown} />}</LoadedView>
    </Page>
  )
}

function Details({ state, product }: { state: ProductDetailsState; product: ProductDetail }) {
  const { imageGallery, categoryName, subCategoryName, name, variations } = product
  const image = state.selectedImage.value
  return (
    <div class="product-details">
      {!state.isStorePublished.value && <PublishStoreBanner onPublish={state.publishStore} />}
      <LargeImage url={image?.imageLink ?? product.appThumb} />
      {image && (
        <ProductImageGalleryList gallery={imageGallery!} selected={image} onImageTap={state.selectImage} />
      )}
      <div class="product-details-head">
        <p class="product-details-category">
          {categoryName} &gt; {subCategoryName}
        </p>
        <FittedLine text={name ?? ''} largest={18} smallest={14} />
        <PriceRow product={product} />
      </div>
      <h2 class="product-details-title">{'পণ্যের ধরণ '}</h2>
      {variations?.map(sku => (
        <SkuCard key={sku.skuId} sku={sku} product={product} onAddStock={() => void state.addStock(sku)} />
      ))}
      <button type="button" class="link-row product-details-log" onClick={state.openLog}>
        <AssetImage path="assets/images/history.svg" />
        <span>লগ দেখুন</span>
        <AssetImage path="assets/icons/chevron_right.svg" />
      </button>
      <SecureBadge />
    </div>
  )
}

function LargeImage({ url }: { url: string | undefined }) {
  if (url) {
    const failed = <AssetImage path="assets/icons/error.svg" />
    return <NetworkImage url={url} width="100%" height={275} loading={<ProgressCircle />} failed={failed} />
  }
  return <AssetImage path="assets/images/default_placeholder.jpg" width="100%" height={275} cover />
}

function PriceRow({ product }: { product: ProductDetail }) {
  const { variations, stock, unit, isPublished } = product
  const channel = variations?.[0]?.channelData?.[0]
  return (
    <div class="product-details-price-row">
      <b class="product-details-price">{channel && moneyText(channel.originalPrice)}</b>
      <span>{`মোট স্টক ${stockText(stock)} ${unit?.nameBn ?? ''}`}</span>
      <span class={isPublished ? 'product-details-chip published' : 'product-details-chip'}>
        {isPublished ? 'Published' : 'Unpublished'}
      </span>
    </div>
  )
}

function Actions({ state, isPublished }: { state: ProductDetailsState; isPublished: boolean }) {
  const openInStore = useGuardedTap(state.openInStore)
  const share = useGuardedTap(state.share)
  if (!isPublished) return <PageButton label="পণ্যটি পাবলিশ করুন" onClick={state.publish} />
  return (
    <ButtonBar>
      <Button text="ষ্টোরে দেখুন" look="outlined" icon="assets/icons/visibility.svg" onClick={openInStore} />
      <Button text="শেয়ার করুন" icon="assets/icons/share.svg" onClick={share} />
    </ButtonBar>
  )
}
