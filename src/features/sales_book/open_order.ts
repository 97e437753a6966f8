import { openScreen } from '../../app/open_screen'
import type { OrderList } from '../counter/orders/order_list'

export function openOrder({ id }: OrderList, pageName: string) {
  openScreen('PosOrderDetails', { orderId: String(id), pageName })
}
