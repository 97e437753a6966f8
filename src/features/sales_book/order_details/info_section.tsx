import { takaAsGiven } from '../../../common/formats/amounts'
import { dayAndTimeBn } from '../../../common/formats/date_texts'
import type { OrderDetail } from '../../counter/orders/order_detail'
import { CopyButton } from './copy_button'

export function InfoSection({ order }: { order: OrderDetail }) {
  const number = String(order.partner_wise_order_id ?? '')
  return (
    <section class="order-details-info">
      <p>
        {'অর্ডার আইডি  '}
        <b class="can-copy"> #{number}</b>
        <CopyButton text={number} />
        <b class="order-details-end">{takaAsGiven(order.price?.discounted_price)}</b>
      </p>
      <p class="order-details-small">
        {dayAndTimeBn(order.created_at)}
        <span class="order-details-end order-details-creator">
          {order.created_by_name !== undefined && `Created by ${creatorOf(order.created_by_name)}`}
        </span>
      </p>
    </section>
  )
}

/** Removes the number before a name: "01-Manager" becomes "Manager". */
function creatorOf(name: string): string {
  return name.slice(name.indexOf('-') + 1)
}
