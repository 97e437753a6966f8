import type { Catalogue } from '../catalogue/catalogue.ts'
import type { Customer } from '../counter/customers.ts'
import type { LineForm } from '../counter/order_form.ts'
import { startOfDay } from '../local_time.ts'
import type { Order } from './order.ts'
import type { Orders } from './orders.ts'

const hour = 3600_000
const quarterYear = 91 * 24 * hour

type OnlineOrder = [status: string, method: NonNullable<Order['delivery']>['method'], requestId?: string]

/** Online orders, newest first. The newest wait for the owner, the oldest are finished. */
const onlineOrders: OnlineOrder[] = [
  ['Pending', 'own_delivery'],
  ['Pending', 'paperfly'],
  ['Processing', 'own_delivery'],
  ['Processing', 'paperfly'],
  ['Processing', 'paperfly', '880125-1'],
  ['Shipped', 'own_delivery'],
  ['Shipped', 'paperfly', '880125-2'],
  ['Picked up', 'paperfly', '880125-3'],
  ['Declined', 'own_delivery'],
  ['Cancelled', 'paperfly'],
  ['Completed', 'own_delivery'],
  ['Completed', 'paperfly', '880125-4'],
]

/** Places the shop's first orders. Every third one is an online order. The oldest order has a due. */
export function placeFirstOrders(
  orders: Orders,
  catalogue: Catalogue,
  customers: readonly Customer[],
  count = 40,
) {
  const goods = [...catalogue.products.values()].filter(({ skus }) => skus[0]!.channels[0]!.price > 0)
  if (goods.length === 0) return
  const now = Date.now() - 1000
  const gap = Math.min(4 * hour, quarterYear / count)
  // The sales book counts today's pending orders, so the newest orders must be from today at any hour.
  const newestGap = Math.min(gap, Math.floor((now - startOfDay(now)) / 4))
  const lineOf = (index: number): LineForm => {
    const { name, vat, skus } = goods[index % goods.length]!
    const { id: skuId, channels } = skus[index % skus.length]!
    const { price, discount, isPercentage } = channels[0]!
    return { ...quickSale, skuId, name, price, vat, discount, isPercentage: isPercentage === 1 }
  }
  const sugar = {
    ...lineOf(
      Math.max(
        0,
        goods.findIndex(({ name }) => name === 'খোলা চিনি'),
      ),
    ),
    quantity: 3,
  }
  for (let age = count - 1; age >= 0; age--) {
    const at = now - age * (age < 4 ? newestGap : gap)
    const customerId = customers[age % customers.length]!.id
    const lines = [{ ...lineOf(age), quantity: 1 + (age % 3) }, ...(age % 4 === 0 ? [lineOf(age + 5)] : [])]
    const sale = { method: 'cod', discount: undefined, customerId, lines }
    if (age === count - 1) {
      orders.place({ ...sale, customerId: '501', paid: 200, lines: [sugar, bag] }, at)
    } else if (age % 3 === 0) {
      const [status, method, requestId] = onlineOrders[age / 3] ?? onlineOrders.at(-1 - (age % 2))!
      const origin: Partial<Order> = { channelId: 2, status, delivery: { method, requestId, charge: 60 } }
      if (age % 4 === 0) origin.promo = { code: 'EID20', amount: 20 }
      if (age % 5 === 0) origin.note = 'বিকালের পরে ডেলিভারি দিন'
      orders.place({ ...sale, paid: status === 'Completed' ? 1_000_000 : 0 }, at, origin)
    } else {
      const method = age === 1 ? 'payment_link' : 'cod'
      orders.place({ ...sale, method, paid: age % 5 === 1 ? 0 : 1_000_000 }, at)
    }
  }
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

const bag = { ...quickSale, name: 'বাজারের ব্যাগ', price: 25, quantity: 2 }
