import { signal } from '@preact/signals'
import type { Handle } from '../../../../app/page_stack'
import { toasts } from '../../../../common/ui/toasts/toasts'
import { ChannelData, Product, Variation } from '../../../catalogue/data/product'
import { askIfChanged } from '../../parts/ask_if_changed'
import { noPriceText } from '../refusal_messages'
import { amountWith, type QuickSellButton } from './quick_sell_button'

/** The state of the page that asks for the price of a product without one. */
export class PriceEntryState {
  readonly amount = signal('')

  constructor(
    private readonly product: Product,
    private readonly page: Handle<Product>,
  ) {
    askIfChanged(page, () => this.amount.peek())
  }

  press = (button: QuickSellButton) => {
    const amount = this.amount.peek()
    this.amount.value = button.title === '+' ? '' : (amountWith(button, amount) ?? amount)
  }

  proceed = () => {
    const amount = this.amount.peek()
    if (amount === '') toasts.showWarning(noPriceText)
    else this.page.close(withPrice(this.product, amount))
  }
}

/** Returns a copy with this price for the first SKU, since the original is stored with the catalogue. */
function withPrice(product: Product, price: string): Product {
  const [sku, ...otherSkus] = product.variations ?? []
  const [channel, ...otherChannels] = sku?.channelData ?? []
  const priced = Object.assign(new ChannelData(), channel, {
    discountedPrice: price,
    originalPrice: price,
    // The customer pays the typed price, also at wholesale.
    wholesalePrice: undefined,
    discount: '0',
  })
  const sold = Object.assign(new Variation(), sku, { channelData: [priced, ...otherChannels] })
  return Object.assign(new Product(), product, { variations: [sold, ...otherSkus] })
}
