import { useEffect } from 'preact/hooks'
import { usePage } from '../../../app/page_stack_view'
import type { ScreenArguments } from '../../../app/screens'
import { StandInPage } from '../../../app/stand_in_page'
import { backToCounter } from '../pos_order/pos_order_success/leave_sale'

/** The list itself is still to come. After a sale, the way back leads to the counter. */
export function PosOrderList({ isAfterSale }: ScreenArguments<'PosOrderList'>) {
  const page = usePage()
  useEffect(() => {
    if (isAfterSale) page.onBack = backToCounter
  }, [page, isAfterSale])
  return <StandInPage title="PosOrderList" />
}
