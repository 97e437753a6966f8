import { openScreen } from '../../app/open_screen'
import type { OrderRow } from '../counter/orders/order_row'

export function openOrder({ id }: OrderRow, pageName: string) {
  openScreen('PosOrderDetails', { orderId: String(id), pageName })
}
