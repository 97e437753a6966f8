import { BottomSaveButton } from '../../../common/ui/buttons/bottom_save_button'
import type { OrderDetail } from '../../counter/orders/order_detail'
import { takaAsGiven } from '../order_texts'
import './order_bottom_bar.css'
import type { OrderDetailsState } from './order_details_state'
import { isOnline, isUnderWay, nextStepOf } from './status_steps'

interface OrderBottomBarProps {
  order: OrderDetail
  state: OrderDetailsState
}

/** What the order waits for: its due at the counter, its next step online. */
export function OrderBottomBar({ order, state }: OrderBottomBarProps) {
  if (!isOnline(order)) {
    if (order.payment_status !== 'due') return null
    const label = `বাকি পরিশোধ ${takaAsGiven(order.price?.due)}`
    return <BottomSaveButton label={label} onClick={() => state.goToClearDue(order)} />
  }
  if (!isUnderWay(order)) return null
  const nextStep = nextStepOf(order)
  return (
    <div class="order-bottom-bar">
      <button type="button" class="order-bottom-bar-decline" onClick={() => state.callOff(order)}>
        {nextStep ? 'বাতিল করুন' : 'ডেলিভারি বাতিল'}
      </button>
      {nextStep && (
        <button type="button" onClick={() => state.goToNextStep(order)}>
          {nextStep.label}
        </button>
      )}
    </div>
  )
}
