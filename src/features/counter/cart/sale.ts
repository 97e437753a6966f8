import type { SentRequest } from '../../../common/api/late_request'
import type { OrderAttempt } from '../orders/lost_order'
import type { LoadedOrder } from './loaded_order'
import type { SaleLine } from './sale_line'

/**
 * A sale, or a placed order that is in the cart to be edited or paid. The default values apply to new sales
 * only: a field that is missing in a stored sale is undefined after reading. Some fields, such as
 * `reservedAmount`, are used by no screen, but belong to the stored record.
 */
export class Sale {
  products?: SaleLine[]
  customer?: SaleCustomer
  promo?: SalePromo
  discount?: SaleDiscount
  deliveryCharge?: SaleDelivery
  paymentMethod?: string
  /** The total of the bill, rounded to paisa. The other totals are not rounded. */
  totalAmount?: number = 0
  totalVat?: number = 0
  isVatEnable?: boolean = false
  isWholeSaleEnable?: boolean = false
  dueAmount?: number = 0
  paidAmount?: number = 0
  orderId?: string
  /** The sum of lines, VAT and delivery charge, before the order discount. */
  totalAmountWithoutDiscount?: number = 0
  totalAmountWithoutVat?: number = 0
  /** True if this is a placed order that is being edited, or whose due is being collected. */
  isOrderUpdate?: boolean = false
  paymentStatus?: string
  totalItemDiscount?: number = 0
  isExchange?: boolean = false
  exchangeSkuId?: string = '0'
  reservedAmount?: number = 0
  isCustomerUpdate?: boolean = false
  /** The units of a placed order before it was edited. The next two fields are from that time as well. */
  initialQuantity?: number = 0
  initialPriceWithoutVat?: number = 0
  previousPaidAmount?: number = 0

  // The fields below are not stored in the cart's record.

  /** True if the owner has switched VAT off. Adding a product with VAT then doesn't switch it on. */
  isVatKeptOff?: boolean

  // docs/house.md says when each of these is set.

  /** The placed order as the back-end has it, without its payment. Shows whether the owner has changed it. */
  loadedOrder?: LoadedOrder
  /** The JSON of order and payment that the back-end last accepted. Undefined after a failed change. */
  acceptedOrder?: string
  /** The last change of a placed order without a successful reply. Its payment may have been booked anyway. */
  lostChange?: SentRequest & { hasPayment: boolean }
  /** The last attempt to place the order, unless it was refused. Also stored with waiting sales. */
  lastAttempt?: OrderAttempt
  /** The lines of the last attempt. If none is left, the owner has begun the next sale. */
  sentLines?: readonly SaleLine[]
  /** The number of payments that may have succeeded. If above 0, erasing the sale keeps its order. */
  possiblePayments = 0
  /** True once the sale is paid or dropped. The counter then begins the next one. */
  hasEnded?: boolean
}

export class SaleCustomer {
  id?: string
  name?: string
  image?: string
  phoneNumber?: string
  address?: string
  /** False if the customer can't be changed, because the order has a due. Not stored. */
  isEditable = true
}

/** The promo discount of a placed order. The back-end's total includes it; `calculateTotals` ignores it. */
export class SalePromo {
  id?: string
  name?: string
  amount?: number
}

export class SaleDiscount {
  discountAmount?: number
  /** 1 if `discountAmount` is a percentage of `totalAmountWithoutDiscount`. Otherwise it is in taka. */
  isPercentage?: number
  discountDetails?: string
}

/** The delivery charge of a placed order. Only created if it is above 0. */
export class SaleDelivery {
  isDeliveryEnable?: boolean
  deliveryAmount?: number
}
