import type { LostOrder } from '../orders/lost_order'
import type { LoadedOrder } from './loaded_order'
import type { SaleLine } from './sale_line'

/**
 * The cart: the sale in progress, or a placed order that is being edited. The fields stand in the order in which
 * they are stored; one that the stored bytes lack is absent, whatever a new cart holds there.
 */
export class Sale {
  products?: SaleLine[]
  customer?: SaleCustomer
  promo?: SalePromo
  discount?: SaleDiscount
  deliveryCharge?: SaleDelivery
  paymentMethod?: string
  /** What the customer has to pay, rounded to paisa. The other totals are not rounded. */
  totalAmount?: number = 0
  totalVat?: number = 0
  isVatEnable?: boolean = false
  isWholeSaleEnable?: boolean = false
  dueAmount?: number = 0
  paidAmount?: number = 0
  orderId?: string
  /** Lines with VAT and delivery: what the order discount is taken from. */
  totalAmountWithoutDiscount?: number = 0
  totalAmountWithoutVat?: number = 0
  /** The cart is the edit of a placed order. */
  isOrderUpdate?: boolean = false
  paymentStatus?: string
  totalItemDiscount?: number = 0
  isExchange?: boolean = false
  exchangeSkuId?: string = '0'
  reservedAmount?: number = 0
  isCustomerUpdate?: boolean = false
  /** The next three tell how a placed order stood when its editing began. */
  initialQuantity?: number = 0
  initialPriceWithoutVat?: number = 0
  previousPaidAmount?: number = 0

  // Known as long as the sale is in memory, not stored. When each of them stands is told in docs/house.md.

  /** A placed order as the back-end had it before anybody edited it, without its payment. */
  loadedOrder?: LoadedOrder
  /** The order with its payment, as the back-end last took it; nothing while that is uncertain. */
  takenOrder?: string
  /** A change of a taken-up order got no good answer: its payment may have arrived all the same. */
  isPaymentUncertain?: boolean
  /** The last try to place the order, unless it was refused. A waiting sale has it stored beside it. */
  lostOrder?: LostOrder
  /** Taps on a way to pay, without those that are known to have failed: each may bring money, or a debt. */
  openPayments?: number
  /** Paid or dropped. Whoever put such a sale together begins the next one. */
  hasEnded?: boolean
}

export class SaleCustomer {
  id?: string
  name?: string
  image?: string
  phoneNumber?: string
  address?: string
  /** Not stored. The customer of an order with a due can't be changed. */
  isEditable = true
}

/** The promo of a placed order. It lowers the order's own total, and none that is counted anew. */
export class SalePromo {
  id?: string
  name?: string
  amount?: number
}

export class SaleDiscount {
  discountAmount?: number
  /** 1: `discountAmount` is a percentage of `totalAmountWithoutDiscount`; anything else: it is taka. */
  isPercentage?: number
  discountDetails?: string
}

/** Exists only with a charge above 0. */
export class SaleDelivery {
  isDeliveryEnable?: boolean
  deliveryAmount?: number
}
