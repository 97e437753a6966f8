/** The contents of a receipt. All amounts are in taka. */
export interface Receipt {
  partner: { name?: string; mobile?: string; address?: string }
  customer?: { name?: string; phoneNumber?: string }
  products: readonly SoldProduct[]
  /** Undefined for a waiting sale. */
  orderId?: string
  totalAmount: number
  isVatApplied: boolean
  vatAmount?: number
  discount: number
  /** The promo discount of a placed order. An edited order has a `totalAmount` without it. */
  promo?: number
  paidAmount: number
  deliveryCharge?: number
}

export interface SoldProduct {
  productName?: string
  quantity?: number
  /** The price charged for one unit, without VAT. */
  price?: number
}
