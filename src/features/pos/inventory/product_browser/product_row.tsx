/*
 * Draws one product as a tappable row with its picture, its name, its stock and its price. The
 * owner's lists and the counter's list share it: hasPublication switches the publication state,
 * the chevron and the CSS class together. The picture is a component of its own, so that it can
 * also stand outside a row, and a tap hands its element to the caller.
 */
import type { ComponentChildren } from 'preact'
import { AssetImage } from '../../../../assets/asset_image'
import { NumberFormatterUtil } from '../../../../common/formats/number_formatter_util'
import { ColorUtils } from '../../../../common/ui/colors'
import { HighlightedText } from '../../../../common/ui/highlighted_text'
import { ImageLoading } from '../../../../common/ui/images/image_loading'
import type { Products } from '../../data_layer/catalogue/products'
import { priceCalc, productHasDiscount, productHasOptions, stockText, takaText } from './product_price'
import './product_row.css'

interface ProductRowProps {
  product: Products
  /** Marked in the name wherever it occurs. */
  query: string
  /** Lies over the picture: how many are in the cart, or that the product is chosen. */
  mark?: ComponentChildren
  /** The owner's lists say whether customers see the product online; the counter's list doesn't. */
  hasPublication?: boolean
  onTap: (thumbnail: HTMLElement) => void
}

export function ProductRow({ product, query, mark, hasPublication = false, onTap }: ProductRowProps) {
  const tapped = (event: MouseEvent) => {
    // currentTarget is the button that carries the handler, whichever child was hit, so the lookup
    // stays within this row. The assertion after it holds as long as ProductThumbnail renders an
    // element with that class.
    const row = event.currentTarget as HTMLElement
    onTap(row.querySelector<HTMLElement>('.product-row-thumbnail')!)
  }
  return (
    <button type="button" class={hasPublication ? 'product-row' : 'product-row counter'} onClick={tapped}>
      <ProductThumbnail product={product} mark={mark} />
      <span class="product-row-middle">
        <span class="product-row-name">
          <HighlightedText text={product.name ?? ''} query={query} />
        </span>
        <span class="product-row-stock">
          স্টক <b>{stockText(product.stock)}</b> {product.unit?.nameBn}
        </span>
        {hasPublication && <Publication isPublished={product.isPublished === true} />}
      </span>
      <Price product={product} />
      {hasPublication && <AssetImage path="assets/icons/chevron_right.svg" color={ColorUtils.grey_C9CCD2} />}
    </button>
  )
}

/** The product's picture, with its mark over it. */
export function ProductThumbnail({ product, mark }: Pick<ProductRowProps, 'product' | 'mark'>) {
  return (
    <span class="product-row-thumbnail">
      <ImageLoading
        url={product.appThumb}
        placeholder="assets/images/default_placeholder.jpg"
        width={56}
        height={56}
      />
      {mark}
    </span>
  )
}

function Publication({ isPublished }: { isPublished: boolean }) {
  // One colour serves the text and the icon, so that the two can't disagree.
  const color = isPublished ? ColorUtils.primary : ColorUtils.red_DC3044
  return (
    <span class="product-row-publication" style={{ color }}>
      <AssetImage path="assets/images/ic_chain.svg" width={14} color={color} />
      {isPublished ? 'Published' : 'Unpublished'}
    </span>
  )
}

function Price({ product }: { product: Products }) {
  // A product with options gets the number of its variations in place of a price, and a missing
  // list counts as 0.
  if (productHasOptions(product)) {
    const count = NumberFormatterUtil.convertNumberIntoBangali(product.variations?.length ?? 0)
    return <span class="product-row-price">{count}টি ধরন</span>
  }
  // The amount from priceCalc with true stands first. The one with false follows struck through,
  // and only when productHasDiscount says so.
  return (
    <span class="product-row-price">
      {takaText(priceCalc(product, true))}
      {productHasDiscount(product) && <s>{takaText(priceCalc(product, false))}</s>}
    </span>
  )
}
