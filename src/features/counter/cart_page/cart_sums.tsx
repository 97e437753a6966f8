import { AssetImage } from '../../../assets/asset_image'
import { taka } from '../../../common/formats/amounts'
import type { Sale } from '../cart/sale'
import { orderDiscountOf } from '../cart/totals'

interface CartSumsProps {
  sale: Sale
  onDiscountClick: () => void
}

/** Shows the order discount, the VAT and the total. */
export function CartSums({ sale, onDiscountClick }: CartSumsProps) {
  return (
    <section class="cart-page-sums">
      <button type="button" onClick={onDiscountClick}>
        <span>
          ডিসকাউন্ট
          {sale.discount?.discountDetails && (
            <span class="cart-page-discount-details">{`বিবরণ -${sale.discount.discountDetails}`}</span>
          )}
        </span>
        {taka(orderDiscountOf(sale).toNumber())}
        <AssetImage path="assets/images/ic_arrow_grey.svg" />
      </button>
      {Boolean(sale.totalVat) && (
        <p>
          <span>ভ্যাট</span>
          {taka(sale.totalVat)}
        </p>
      )}
      <p class="cart-page-total">
        <span>{'সর্বমোট '}</span>
        {taka(sale.totalAmount)}
      </p>
    </section>
  )
}
