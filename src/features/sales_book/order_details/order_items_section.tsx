import Big from 'big.js'
import { readNumber, taka, takaAsGiven } from '../../../common/formats/amounts'
import { Button } from '../../../common/ui/buttons/button'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { variationText } from '../../counter/cart/sale_line'
import type { OrderDetail, OrderItem } from '../../counter/orders/order_detail'

interface OrderItemsProps {
  order: OrderDetail
  onUpdate: () => void
}

export function OrderItemsSection({ order: { items, is_updatable }, onUpdate }: OrderItemsProps) {
  if (!items?.length) return null
  return (
    <section>
      <h2>পণ্য তালিকা</h2>
      {items.map((item, index) => (
        <Item key={index} item={item} />
      ))}
      {is_updatable && (
        <div class="order-details-update">
          <Button text="অর্ডার আপডেট করুন" icon="assets/images/edit_pen.svg" onClick={onUpdate} />
        </div>
      )}
    </section>
  )
}

function Item({ item }: { item: OrderItem }) {
  const { name, app_thumb, combination, quantity, unit_discounted_price_without_vat: price } = item
  const variation = variationText(combination?.flatMap(({ option_value_name }) => option_value_name ?? []))
  return (
    <div class="order-details-item">
      <NetworkImage url={app_thumb} width={48} height={48} />
      <div>
        <p class="order-details-item-name">{name}</p>
        {variation && <p class="order-details-small">{variation}</p>}
        <p class="order-details-small">
          {takaAsGiven(price)} x {quantity}
        </p>
      </div>
      <span class="order-details-end">{taka(priceOf(item))}</span>
    </div>
  )
}

/** Returns the price of all units, or 0 if the price or the quantity is not a number. */
function priceOf({ unit_discounted_price_without_vat, quantity }: OrderItem): number {
  const [price, units] = [readNumber(unit_discounted_price_without_vat), readNumber(quantity)]
  return new Big(price ?? 0).times(units ?? 0).toNumber()
}
