import Big from 'big.js'
import { Refusal } from '../../../common/api/api_failure'
import { formOf } from '../../../common/api/form_and_query'
import { optionalReal, real, toJsonText } from '../../../common/api/json_text'
import { knownFailures } from '../../../common/api/known_failures'
import type { Sale } from '../cart/sale'
import type { SaleLine } from '../cart/sale_line'
import { unitPriceOf } from '../cart/totals'

/** The amount that was paid for a sale, and the payment method. */
export interface PaidAmount {
  amount: number
  method: string | undefined
}

/** An order as a form for the back-end, and as JSON text for the host. */
interface OrderData {
  form: FormData
  /** The same fields. Those that the form leaves out are null here. */
  json: string
}

/** Builds the form for a new order. Throws if the cart has no lines. */
export function newOrderForm(sale: Sale, { amount, method }: PaidAmount): OrderData {
  if (!sale.products?.length) throw new Refusal(knownFailures.generic)
  // Nothing is paid until the customer opens the link.
  return orderData(sale, method === 'payment_link' ? 0 : real(amount), method)
}

/**
 * Builds the form for a placed order that was edited or whose due is collected. `amount` is added to earlier
 * payments.
 */
export function changedOrderForm(sale: Sale, { amount, method }: PaidAmount): OrderData {
  return orderData(sale, real(amount), method)
}

function orderData(sale: Sale, paid: ReturnType<typeof real> | 0, method: string | undefined): OrderData {
  const fields = {
    customer_id: sale.customer?.id,
    paid_amount: paid,
    payment_method: method,
    discount: prepareDiscount(sale),
    skus: toJsonText((sale.products ?? []).map(line => prepareItem(line, sale))),
  }
  return { form: formOf(fields), json: toJsonText(fields) }
}

function prepareDiscount({ discount }: Sale) {
  return (
    discount &&
    toJsonText({
      original_amount: optionalReal(discount.discountAmount),
      is_percentage: discount.isPercentage,
      discount_details: discount.discountDetails,
    })
  )
}

function prepareItem(line: SaleLine, { isWholeSaleEnable, isVatEnable }: Sale) {
  return {
    id: line.isFromQuickSell ? null : line.skuId,
    order_sku_id: orderSkuId(line),
    price: optionalReal(isWholeSaleEnable ? unitPriceOf(line, true) : line.originalPrice),
    product_name: line.productName,
    quantity: optionalReal(line.quantity),
    vat_percentage: isVatEnable ? optionalReal(line.vatPercentage) : real(0),
    // The form can't mark a wholesale price, and the back-end would subtract the discount from that too.
    discount: real(isWholeSaleEnable ? 0 : itemDiscount(line)),
    is_discount_percentage: line.discountPercentage,
  }
}

/** Returns the line's id in the placed order. Null for an added line, which only has a temporary id. */
function orderSkuId({ orderSkuId = '' }: SaleLine): number | null {
  return /^\d+$/.test(orderSkuId) ? Number(orderSkuId) : null
}

/** Returns the discount as the back-end gave it. The cart has all discounts in taka, also percentages. */
function itemDiscount({ discountPercentage, discountAmount = 0, originalPrice }: SaleLine): number {
  if (discountPercentage !== 1) return discountAmount
  return originalPrice ? new Big(discountAmount).times(100).div(originalPrice).toNumber() : 0
}
