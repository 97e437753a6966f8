import { openScreen } from '../../../app/open_screen'
import type { Cart } from '../cart/cart'
import { SaleDiscount } from '../cart/sale'

/** Lets the owner enter the discount for the whole order. The caller has to update the totals. */
export async function editOrderDiscount(cart: Cart): Promise<void> {
  const { discount, totalAmountWithoutDiscount = 0 } = cart.sale
  const entered = await openScreen('AddDiscountView', {
    sellingPrice: totalAmountWithoutDiscount,
    isOrderDiscount: true,
    discountData: discount && {
      amount: discount.discountAmount,
      isPercentage: discount.isPercentage,
      details: discount.discountDetails,
      endDate: '',
    },
  }).result
  if (!entered) return
  const changed = Object.assign(new SaleDiscount(), {
    discountAmount: entered.amount,
    isPercentage: entered.isPercentage,
    discountDetails: entered.details,
  })
  cart.setDiscount(changed)
}
