import { useMemo } from 'preact/hooks'
import { exactAmount, readNumber, taka } from '../../../common/formats/amounts'
import { dayAndTimeBn, shortDay } from '../../../common/formats/date_texts'
import { onlineStoreChannel } from '../../../common/formats/sales_channels'
import type { OrderRow } from '../../counter/orders/order_row'
import { OrderStatus } from '../order_status'
import type { SalesDay } from './sales_day'
import './order_card.css'

interface OrderCardProps {
  order: OrderRow
  channelId: string
  onClick: () => void
}

/** Shows an order as a list row. */
export function OrderCard({ order, channelId, onClick }: OrderCardProps) {
  const due = readNumber(order.due) ?? 0
  // Memoised, because a list renders its last rows again whenever more rows are added.
  const time = useMemo(() => dayAndTimeBn(order.created_at), [order])
  return (
    <button type="button" class="order-card" onClick={onClick}>
      <span class="order-card-line">
        <b>#{order.partner_wise_order_id}</b>
        {channelId === onlineStoreChannel && order.status && <OrderStatus status={order.status} />}
        <span class="order-card-amounts">
          {due > 0 && <span class="order-card-due">{`বাকি ${taka(due)}/`}</span>}
          <b>{`৳ ${exactAmount(readNumber(order.discounted_price) ?? 0)}`}</b>
        </span>
      </span>
      <span class="order-card-line order-card-more">
        <span>{order.delivery_name}</span>
        <span>{time}</span>
      </span>
    </button>
  )
}

/** Shows the day and its total above the day's first order. */
export function OrderDay({ day, date }: { day: SalesDay; date: string | undefined }) {
  return (
    <h2 class="order-card-day">
      {shortDay(date)}
      <span>{taka(day.dayTotal.value)}</span>
    </h2>
  )
}
