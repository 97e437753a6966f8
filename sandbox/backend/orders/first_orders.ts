import type { Catalogue } from '../catalogue/catalogue.ts'
import { totalStockOf } from '../catalogue/product.ts'
import type { LineForm } from './order_form.ts'
import type { Orders } from './orders.ts'

const day = 24 * 3600_000

/** What was sold before today: a due of one customer, and a sale that was paid at once. */
export function placeFirstOrders(orders: Orders, catalogue: Catalogue) {
  const bag = { ...quickSale, name: 'বাজারের ব্যাগ', price: 25, quantity: 2 }
  const cash = { method: 'cod', discount: undefined }
  orders.place(
    { ...cash, customerId: '501', paid: 200, lines: [...uncounted(catalogue), bag] },
    Date.now() - day,
  )
  orders.place({ ...cash, customerId: undefined, paid: 50, lines: [bag] }, Date.now() - day / 2)
}

const quickSale: LineForm = {
  skuId: undefined,
  orderSkuId: undefined,
  price: 0,
  name: '',
  quantity: 1,
  vat: 0,
  discount: 0,
  isPercentage: false,
}

/** Three units of something whose stock nobody counts, so that the shelves stay full. */
function uncounted({ products }: Catalogue): LineForm[] {
  for (const product of products.values()) {
    const { id: skuId, channels } = product.skus[0]!
    const { price } = channels[0]!
    if (price > 0 && totalStockOf(product) === null) {
      return [{ ...quickSale, skuId, name: product.name, price, quantity: 3 }]
    }
  }
  return []
}
