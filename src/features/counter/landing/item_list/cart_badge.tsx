import { bengaliDigits } from '../../../../common/formats/amounts'
import './cart_badge.css'

/** Lies over a thumbnail and says how many are in the cart; nothing for none. */
export function CartBadge({ count }: { count: number }) {
  return count > 0 && <span class="cart-badge">{bengaliDigits(String(count))}</span>
}
