/** One line of the cart. The fields stand in the order in which they are stored. */
export class SaleLine {
  /** Of a quick-sell line: its generated id. */
  skuId?: string
  /** The line's id within a placed order, or "custom_" and a number when it was added while editing one. */
  orderSkuId?: string
  productName?: string
  originalPrice?: number
  /** For one unit, after the item discount. */
  discountedPrice?: number
  /** From the catalogue, or given in the cart while it was sold at wholesale. Without it, the usual price counts there too. */
  wholeSalePrice?: number
  /** VAT of all units together. */
  vatAmount?: number = 0
  quantity?: number
  productImage?: string
  id?: number
  maxQuantity?: number
  isFromQuickSell?: boolean = false
  vatPercentage?: number = 0
  /** For one unit, always taka, also when the catalogue gives a percentage. */
  discountAmount?: number = 0
  /** 1 when the catalogue's discount is a percentage. */
  discountPercentage?: number = 0
  itemPriceWithQuantity?: number = 0
  variationNameList?: string[]
  isUpdatable?: boolean = true
  iconPath?: string = 'assets/images/pos/quick_sell_icon.svg'
}

/** The options of a line in one row: Red ● XL */
export function variationText(names: readonly string[] | undefined): string {
  return names?.join(' ● ') ?? ''
}
