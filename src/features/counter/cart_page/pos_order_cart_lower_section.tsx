import { AssetImage } from '../../../assets/asset_image'
import { NumberFormatterUtil } from '../../../common/formats/number_formatter_util'
import type { Sale } from '../cart/sale'
import { orderDiscountOf } from '../cart/totals'

const { currencyConverter } = NumberFormatterUtil

interface LowerSectionProps {
  cart: Sale
  onDiscountClick: () => void
}

/** Order discount, VAT and total. */
export function PosOrderCartLowerSection({ cart, onDiscountClick }: LowerSectionProps) {
  return (
    <section class="pos-order-cart-sums">
      <button type="button" onClick={onDiscountClick}>
        <span>
          ডিসকাউন্ট
          {cart.discount?.discountDetails && (
            <span class="pos-order-cart-discount-details">{`বিবরণ -${cart.discount.discountDetails}`}</span>
          )}
        </span>
        {currencyConverter(orderDiscountOf(cart).toNumber())}
        <AssetImage path="assets/images/ic_arrow_grey.svg" />
      </button>
      {Boolean(cart.totalVat) && (
        <p>
          <span>ভ্যাট</span>
          {currencyConverter(cart.totalVat)}
        </p>
      )}
      <p class="pos-order-cart-total">
        <span>{'সর্বমোট '}</span>
        {currencyConverter(cart.totalAmount)}
      </p>
    </section>
  )
}
