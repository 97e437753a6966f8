import { realText } from '../../../common/api/json_text'
import { CommonEventUtil } from '../../../common/host/analytics/common_event_util'
import type { Sale } from '../cart/sale'

type PaymentEvent =
  'view_bill_collection' | 'submit_new_order_form' | 'submit_form_successful' | 'submit_form_unsuccessful'

/** Sends an analytics event to the host. Not awaited, so that it can't delay a sale or make it fail. */
export function logPaymentEvent(event: PaymentEvent, data?: Record<string, string | undefined>) {
  void CommonEventUtil.logEvent(event, 'pos_payment', 'pos_payment', data)
}

export function logOrderSubmit(sale: Sale) {
  logPaymentEvent('submit_new_order_form', {
    'item count': String(sale.products?.length ?? 0),
    'order amount': realText(sale.totalAmount ?? 0),
    'paid amount': realText(sale.paidAmount ?? 0),
    has_discount: flag(sale.discount),
    has_promo: flag(sale.promo),
    has_vat: flag(sale.isVatEnable),
    'payment method': sale.paymentMethod,
  })
}

function flag(value: unknown) {
  return value ? '1' : '0'
}
