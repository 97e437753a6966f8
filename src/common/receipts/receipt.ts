/** All that a receipt says, each amount in taka. */
export interface Receipt {
  partner: { name?: string; mobile?: string; address?: string }
  customer?: { name?: string; phoneNumber?: string }
  products: readonly SoldProduct[]
  /** A sale that waits to be sent has none yet. */
  orderId?: string
  totalAmount: number
  isVatApplied: boolean
  vatAmount?: number
  discount: number
  /** Of a placed order. The total may have been counted without it. */
  promo?: number
  paidAmount: number
  deliveryCharge?: number
}

export interface SoldProduct {
  productName?: string
  quantity?: number
  /** What was charged for one unit, without VAT. */
  price?: number
}
