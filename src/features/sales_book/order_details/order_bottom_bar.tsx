import { takaAsGiven } from '../../../common/formats/amounts'
import { Button } from '../../../common/ui/buttons/button'
import { ButtonBar } from '../../../common/ui/buttons/button_bar'
import { PageButton } from '../../../common/ui/buttons/page_button'
import type { OrderDetail } from '../../counter/orders/order_detail'
import type { OrderDetailsState } from './order_details_state'
import { canChangeStatus, hasDue, isOnline, nextStepOf } from './status_steps'

interface OrderBottomBarProps {
  order: OrderDetail
  state: OrderDetailsState
}

/**
 * Shows the buttons for the next step: collecting the due of a counter order, or changing the status of
 * an online order.
 */
export function OrderBottomBar({ order, state }: OrderBottomBarProps) {
  if (!isOnline(order)) {
    if (!hasDue(order)) return null
    const label = `বাকি পরিশোধ ${takaAsGiven(order.price?.due)}`
    return <PageButton label={label} onClick={() => state.collectDue(order)} />
  }
  if (!canChangeStatus(order)) return null
  const nextStep = nextStepOf(order)
  return (
    <ButtonBar>
      <Button
        text={nextStep ? 'বাতিল করুন' : 'ডেলিভারি বাতিল'}
        look="outlined"
        isRed
        onClick={() => state.cancel(order)}
      />
      {nextStep && <Button text={nextStep.label} onClick={() => state.goToNextStep(order)} />}
    </ButtonBar>
  )
}
