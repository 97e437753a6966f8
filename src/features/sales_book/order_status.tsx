import './order_status.css'

/** The chip with an order's status, in the back-end's own words. */
export function OrderStatus({ status }: { status: string }) {
  return (
    <span class="order-status" data-status={status}>
      {status}
    </span>
  )
}
