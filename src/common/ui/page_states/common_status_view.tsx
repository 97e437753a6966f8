import './common_status_view.css'

/** The chip with an order's status, in the back-end's own words. */
export function CommonStatusView({ status }: { status: string }) {
  return (
    <span class="common-status" data-status={status}>
      {status}
    </span>
  )
}
