import { onlineStoreChannel } from '../../../common/formats/sales_channels'
import { DialogEnum } from '../../../common/ui/dialogs/dialog_enum'
import type { OrderDetail } from '../../counter/orders/order_detail'

/** The button that takes an online order a step on. */
interface NextStep {
  label: string
  /** What the owner is asked, and the status that his yes gives the order. */
  leadsTo?: { question: DialogEnum; status: string }
  booksCourier?: boolean
}

export const isOnline = ({ sales_channel_id }: OrderDetail) => String(sales_channel_id) === onlineStoreChannel

export const hasDue = ({ payment_status }: OrderDetail) => payment_status === 'due'

export const isOwnDelivery = ({ delivery_method }: OrderDetail) => delivery_method === 'own_delivery'

/** Whether the owner can still do something about an online order. */
export function isUnderWay(order: OrderDetail): boolean {
  const { status = '' } = order
  if (status === 'Shipped') return isOwnDelivery(order)
  return !['Picked up', 'Completed', 'Cancelled', 'Declined'].includes(status)
}

/** None for an order that the courier has been booked for: the courier takes it on. */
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

/** What becomes of an order that the owner calls off. */
export function calledOffStatusOf({ status }: OrderDetail): string {
  return status === 'Pending' ? 'Declined' : 'Cancelled'
}
