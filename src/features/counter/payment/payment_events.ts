import { realText } from '../../../common/api/json_text'
import { CommonEventUtil } from '../../../common/host/analytics/common_event_util'
import type { Sale } from '../cart/sale'

type PaymentEvent =
  'view_bill_collection' | 'submit_new_order_form' | 'submit_form_successful' | 'submit_form_unsuccessful'

/** Sends an analytics event to the host. Not awaited, so that it can't delay a sale or make it fail. */
export function posPaymentEvents(event: PaymentEvent, data?: Record<string, string | undefined>) {
  void CommonEventUtil.logEvent(event, 'pos_payment', 'pos_payment', data)
}

export function orderSubmitEvent(cart: Sale) {
  posPaymentEvents('submit_new_order_form', {
    'item count': String(cart.products?.length ?? 0),
    'order amount': realText(cart.totalAmount ?? 0),
    'paid amount': realText(cart.paidAmount ?? 0),
    has_discount: flag(cart.discount),
    has_promo: flag(cart.promo),
    has_vat: flag(cart.isVatEnable),
    'payment method': cart.paymentMethod,
  })
}

function flag(value: unknown) {
  return value ? '1' : '0'
}
