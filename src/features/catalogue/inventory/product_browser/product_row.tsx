import type { ComponentChildren } from 'preact'
import { bengaliDigits } from '../../../../common/formats/amounts'
import { HighlightedText } from '../../../../common/ui/highlighted_text'
import type { Product } from '../../data/product'
import { counterPrice, productHasDiscount, productHasOptions, stockText, takaText } from './product_price'
import './product_row.css'

interface ProductRowProps {
  product: Product
  /** Marked in the name wherever it occurs. */
  query: string
  /** Lies over the picture: how many are in the cart, or that the product is chosen. */
  mark?: ComponentChildren
  /** The owner's lists say whether customers see the product online; the counter's list doesn't. */
  hasPublication?: boolean
  onTap: (thumbnail: HTMLElement) => void
}

/**
 * Each key in the search box draws a screen full of these. So a row is light: its arrow, its chain and what stands in for a
 * picture are backgrounds.
 */
export function ProductRow({ product, query, mark, hasPublication = false, onTap }: ProductRowProps) {
  const tapped = (event: MouseEvent) => {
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
        {hasPublication && (
          <span class={product.isPublished ? 'product-row-published' : 'product-row-unpublished'}>
            {product.isPublished ? 'Published' : 'Unpublished'}
          </span>
        )}
      </span>
      <Price product={product} />
    </button>
  )
}

/** The product's picture, with its mark over it. */
export function ProductThumbnail({ product, mark }: Pick<ProductRowProps, 'product' | 'mark'>) {
  const url = product.appThumb
  return (
    <span class="product-row-thumbnail">
      {url && (
        <img
          key={url}
          class="product-row-picture"
          ref={showLoaded}
          src={url}
          alt=""
          loading="lazy"
          decoding="async"
          draggable={false}
          onLoad={event => showLoaded(event.currentTarget)}
        />
      )}
      {mark}
    </span>
  )
}

/** One that the browser still holds is there at once: what stands in for it may not flash up. */
function showLoaded(picture: HTMLImageElement | null) {
  if (picture?.complete && picture.naturalWidth > 0) picture.classList.add('shown')
}

function Price({ product }: { product: Product }) {
  if (productHasOptions(product)) {
    const count = bengaliDigits(String(product.variations?.length ?? 0))
    return <span class="product-row-price">{count}টি ধরন</span>
  }
  return (
    <span class="product-row-price">
      {takaText(counterPrice(product, true))}
      {productHasDiscount(product) && <s>{takaText(counterPrice(product, false))}</s>}
    </span>
  )
}
