import './order_status.css'

/** Shows a chip with the status of an order, in the back-end's wording. */
export function OrderStatus({ status }: { status: string }) {
  return (
    <span class="order-status" data-status={status}>
      {status}
    </span>
  )
}
