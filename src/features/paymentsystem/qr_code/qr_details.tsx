import { useEffect } from 'preact/hooks'
import { Page } from '../../../app/page'
import { usePage } from '../../../app/page_stack_view'
import type { ScreenArguments } from '../../../app/screens'
import { NumberFormatterUtil } from '../../../common/formats/number_formatter_util'
import { navigateToNewSale, navigateToOrderDetails } from '../../pos/pos_order/pos_order_success/leave_sale'

/** The code itself is still to be drawn here. Leaving the page ends the sale. */
export function QRDetails({ gateway, amount, qr, mode }: ScreenArguments<'QRDetails'>) {
  const page = usePage()
  useEffect(() => {
    page.onBack = mode === 'updateOrder' ? navigateToOrderDetails : navigateToNewSale
  }, [page, mode])
  return (
    <Page title="QR code">
      <p class="stand-in-text">
        {gateway.name_bn}
        <br />৳{NumberFormatterUtil.currencyFormatterBn(amount)}
        <br />
        {qr.qr_id}
      </p>
    </Page>
  )
}
