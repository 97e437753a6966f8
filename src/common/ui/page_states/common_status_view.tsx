import { ColorUtils } from '../colors'
import './common_status_view.css'

const colors = new Map([
  ['Pending', ColorUtils.yellow_F28F1E],
  ['Processing', ColorUtils.primary],
  ['Declined', ColorUtils.maroon_B5394F],
  ['Shipped', ColorUtils.lemon_B9C539],
  ['Completed', ColorUtils.grey_9A9A9A],
  ['Cancelled', ColorUtils.maroon_D07467],
])

/** The chip with an order's status, in the back-end's own words. */
export function CommonStatusView({ status, marginLeft = 0 }: { status: string; marginLeft?: number }) {
  const background = colors.get(status) ?? ColorUtils.yellow_F28F1E
  return (
    <span class="common-status" style={{ marginLeft: `${marginLeft}px`, background }}>
      {status}
    </span>
  )
}
