import type { ComponentChildren } from 'preact'
import { bengaliDigits } from '../../../../common/formats/amounts'
import { HighlightedText } from '../../../../common/ui/highlighted_text'
import type { Product } from '../../data/product'
import { counterPrice, productHasDiscount, productHasOptions, stockText, takaText } from './product_price'
import './product_row.css'

interface ProductRowProps {
  product: Product
  /** The search text. It is highlighted in the name. */
  query: string
  /** Shown over the picture: the number in the cart, or a tick if the product is chosen. */
  mark?: ComponentChildren
  /** True if the row shows whether the product is published online. The counter's list doesn't show this. */
  hasPublication?: boolean
  onTap: (thumbnail: HTMLElement) => void
}

/**
 * Shows a row of a product list. Each letter typed in a search renders a screen full of rows. To be quick, a
 * row has few elements: its arrow, its publication icon and its placeholder picture are CSS backgrounds.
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

/** Shows the product's picture, with `mark` over it. */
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

/** Shows a picture from the browser's cache at once, so that the placeholder doesn't flash. */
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
