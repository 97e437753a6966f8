import { NumberFormatterUtil } from '../../../../common/formats/number_formatter_util'
import './cart_badge.css'

/** Lies over a thumbnail and says how many are in the cart; nothing for none. */
export function CartBadge({ count }: { count: number }) {
  return count > 0 && <span class="cart-badge">{NumberFormatterUtil.convertNumberIntoBangali(count)}</span>
}
