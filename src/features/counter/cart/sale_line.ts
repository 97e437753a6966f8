/** A line of a sale: a product, or an amount from the quick-sell pad. */
export class SaleLine {
  /** The id of the SKU. A quick-sell line has a generated id. */
  skuId?: string
  /** The line's id in a placed order. "custom_" and a number if the line was added while editing. */
  orderSkuId?: string
  productName?: string
  originalPrice?: number
  /** The price of one unit after the item discount. */
  discountedPrice?: number
  /** The wholesale price of one unit. If it is undefined, the usual price also applies to wholesale. */
  wholeSalePrice?: number
  /** The VAT of all units together. */
  vatAmount?: number = 0
  quantity?: number
  productImage?: string
  id?: number
  maxQuantity?: number
  isFromQuickSell?: boolean = false
  vatPercentage?: number = 0
  /** The discount of one unit. In taka, even if the catalogue has a percentage. */
  discountAmount?: number = 0
  /** 1 if the catalogue's discount is a percentage. */
  discountPercentage?: number = 0
  /** Not used by any screen, like `isUpdatable`. Both belong to the stored record. */
  itemPriceWithQuantity?: number = 0
  variationNameList?: string[]
  isUpdatable?: boolean = true
  iconPath?: string = 'assets/images/pos/quick_sell_icon.svg'
}

/** Returns the options of a line as one text, such as "Red ● XL". */
export function variationText(names: readonly string[] | undefined): string {
  return names?.join(' ● ') ?? ''
}
