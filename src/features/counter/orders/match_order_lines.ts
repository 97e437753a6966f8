import { isSameText } from '../../../common/api/is_same_text'
import { readNumber } from '../../../common/formats/amounts'
import type { SaleLine } from '../cart/sale_line'
import { unitPriceOf } from '../cart/totals'
import type { OrderItem } from './order_detail'

/**
 * Sets the `orderSkuId` of each line to the id that the line has in the placed order. Lines that were added
 * since have none.
 */
export function matchOrderLines(lines: readonly SaleLine[], items: readonly OrderItem[]) {
  const left = new Set(items)
  for (const line of lines) {
    const item = [...left].find(item => isSame(line, item))
    line.orderSkuId = item?.id?.toString()
    if (item) left.delete(item)
  }
}

/** A quick sale has no SKU. It is recognised by its name and its price, usual or wholesale. */
function isSame(line: SaleLine, item: OrderItem): boolean {
  if (!line.isFromQuickSell) return item.sku_id?.toString() === line.skuId
  const price = readNumber(item.unit_original_price)
  const isItsPrice = price === line.originalPrice || price === unitPriceOf(line, true)
  return item.sku_id === undefined && isSameText(item.name, line.productName) && isItsPrice
}
