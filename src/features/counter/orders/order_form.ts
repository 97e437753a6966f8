import Big from 'big.js'
import { Refusal } from '../../../common/api/api_failure'
import { formOf } from '../../../common/api/form_and_query'
import { optionalReal, real, toJsonText } from '../../../common/api/json_text'
import { knownFailures } from '../../../common/api/known_failures'
import type { Sale } from '../cart/sale'
import type { SaleLine } from '../cart/sale_line'
import { unitPriceOf } from '../cart/totals'

/** How much of a sale is paid, and by what. */
export interface Paid {
  amount: number
  method: string | undefined
}

/** One order, as the back-end takes it and as the host does. */
interface OrderDataInfo {
  form: FormData
  /** The same fields as JSON text; what the form leaves out is null here. */
  json: string
}

/** Fails for a cart without lines: nothing was sold. */
export function newOrderForm(sale: Sale, { amount, method }: Paid): OrderDataInfo {
  if (!sale.products?.length) throw new Refusal(knownFailures.generic)
  // Until the customer follows the link, nothing is paid.
  return orderData(sale, method === 'payment_link' ? 0 : real(amount), method)
}

/** For a placed order that was edited, or whose due is collected: what is paid comes on top. */
export function changedOrderForm(sale: Sale, { amount, method }: Paid): OrderDataInfo {
  return orderData(sale, real(amount), method)
}

function orderData(sale: Sale, paid: ReturnType<typeof real> | 0, method: string | undefined): OrderDataInfo {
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
    // The form can't say that a price is a wholesale one, and the back-end takes the discount off any price.
    discount: real(isWholeSaleEnable ? 0 : itemDiscount(line)),
    is_discount_percentage: line.discountPercentage,
  }
}

/** A line that was added while editing has none yet, whatever the cart calls it. */
function orderSkuId({ orderSkuId = '' }: SaleLine): number | null {
  return /^\d+$/.test(orderSkuId) ? Number(orderSkuId) : null
}

/** The cart knows every discount in taka; the back-end wants a percentage back as it was given. */
function itemDiscount({ discountPercentage, discountAmount = 0, originalPrice }: SaleLine): number {
  if (discountPercentage !== 1) return discountAmount
  return originalPrice ? new Big(discountAmount).times(100).div(originalPrice).toNumber() : 0
}
