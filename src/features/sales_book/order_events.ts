import { CommonEventUtil } from '../../common/host/analytics/common_event_util'
import type { OrderDetail } from '../counter/orders/order_detail'

/** `pageName` is the page that the list was opened from. */
export function viewSalesListEvent(pageName: string, channelId: string) {
  void CommonEventUtil.logEvent('view_sales_list', pageName, 'order_list_page', { sales_channel: channelId })
}

/** Sends the analytics events of the page that shows an order. */
export class OrderEvents {
  /** `pageName` is the page that the order was opened from. */
  constructor(private readonly pageName: string) {}

  orderCallCustomerEvent = () => this.#log('call_contact')

  selectOrderUpdateEvent = () => this.#log('select_order_update')

  selectDueCollectionEvent = ({ status, price }: OrderDetail) =>
    this.#log('select_due_collection', {
      order_status: status,
      order_amount: price?.discounted_price ?? 'null',
    })

  viewOrderDetailsEvent = ({ sales_channel_id, status, price }: OrderDetail) =>
    this.#log('view_order_details', {
      sales_channel: sales_channel_id?.toString(),
      order_status: status,
      order_amount: price?.discounted_price ?? 'null',
    })

  orderDetailStatusChangeEvent = (current: string | undefined, next: string) =>
    this.#log('change_order_status', { current_order_status: current, new_order_status: next })

  #log(event: string, data?: { readonly [name: string]: string | undefined }) {
    void CommonEventUtil.logEvent(event, this.pageName, 'order_details_page', data)
  }
}
