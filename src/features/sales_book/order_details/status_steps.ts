import { onlineStoreChannel } from '../../../common/formats/sales_channels'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import type { OrderDetail } from '../../counter/orders/order_detail'

/** The button that moves an online order to its next status. */
interface NextStep {
  label: string
  /** The question that the owner has to confirm, and the status that the order then gets. */
  leadsTo?: { question: DialogEnum; status: string }
  booksCourier?: boolean
}

export const isOnline = ({ sales_channel_id }: OrderDetail) => String(sales_channel_id) === onlineStoreChannel

export const hasDue = ({ payment_status }: OrderDetail) => payment_status === 'due'

export const isOwnDelivery = ({ delivery_method }: OrderDetail) => delivery_method === 'own_delivery'

/** Returns true if the owner can still change the status of an online order. */
export function canChangeStatus(order: OrderDetail): boolean {
  const { status = '' } = order
  if (status === 'Shipped') return isOwnDelivery(order)
  return !['Picked up', 'Completed', 'Cancelled', 'Declined'].includes(status)
}

/** Returns undefined if a courier is booked, since the courier then changes the status. */
export function nextStepOf(order: OrderDetail): NextStep | undefined {
  if (order.delivery_request_id) return undefined
  switch (order.status) {
    case 'Pending':
      return {
        label: 'অর্ডার গ্রহন করুন',
        leadsTo: { question: DialogEnum.orderAcceptConfirm, status: 'Processing' },
      }
    case 'Processing':
      return {
        label: 'ডেলিভার করুন',
        ...(isOwnDelivery(order)
          ? { leadsTo: { question: DialogEnum.orderDeliverConfirm, status: 'Shipped' } }
          : { booksCourier: true }),
      }
    case 'Shipped':
      return {
        label: 'ডেলিভারি সম্পন্ন',
        leadsTo: { question: DialogEnum.deliveryCompleteConfirm, status: 'Completed' },
      }
    default:
      return { label: '' }
  }
}

/** Returns the status of an order after the owner has cancelled it. */
export function cancelledStatusOf({ status }: OrderDetail): string {
  return status === 'Pending' ? 'Declined' : 'Cancelled'
}
