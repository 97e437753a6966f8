import { isSameText } from '../../../common/api/is_same_text'
import { readNumber } from '../../../common/formats/amounts'
import type { SaleLine } from '../cart/sale_line'
import { unitPriceOf } from '../cart/totals'
import type { OrderItem } from './order_detail'

/**
 * Tells each line of the cart which line of its placed order it is. What was put in since then is none of them. False when
 * the order has none of the lines.
 */
export function recognizeLines(lines: readonly SaleLine[], items: readonly OrderItem[]): boolean {
  const left = new Set(items)
  for (const line of lines) {
    const item = [...left].find(item => isSame(line, item))
    line.orderSkuId = item?.id?.toString()
    if (item) left.delete(item)
  }
  return left.size < items.length
}

/** A quick sale is known by nothing but its name and price, be it the wholesale one. */
function isSame(line: SaleLine, item: OrderItem): boolean {
  if (!line.isFromQuickSell) return item.sku_id?.toString() === line.skuId
  const price = readNumber(item.unit_original_price)
  const isItsPrice = price === line.originalPrice || price === unitPriceOf(line, true)
  return item.sku_id === undefined && isSameText(item.name, line.productName) && isItsPrice
}
