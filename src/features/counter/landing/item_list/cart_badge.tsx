import { bengaliDigits } from '../../../../common/formats/amounts'
import './cart_badge.css'

/** Shows the number of units in the cart on a thumbnail. Shows nothing for 0. */
export function CartBadge({ count }: { count: number }) {
  return count > 0 && <span class="cart-badge">{bengaliDigits(String(count))}</span>
}
