/** All that a receipt says. The records of a cart and of a placed order fit in as they are. */
export interface Receipt {
  partner: { name?: string; mobile?: string; address?: string }
  customer?: { name?: string; phoneNumber?: string }
  products: readonly PrinterProduct[]
  /** A sale that waits to be sent has none yet. */
  orderId?: string
  totalAmount: number
  isVatApplied: boolean
  vatAmount?: number
  /** In taka, never a percentage. */
  discount: { discountAmount?: number }
  paidAmount: number
  isWholesale: boolean
  deliveryCharge?: number
}

interface PrinterProduct {
  productName?: string
  quantity?: number
  discountedPrice?: number
  wholeSalePrice?: number
}
