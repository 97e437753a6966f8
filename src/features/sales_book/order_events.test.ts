import { expect, it, vi } from 'vitest'
import { phone } from '../../../tests/played_phone'
import { JsonFields } from '../../common/api/json_fields'
import { readOrderDetail } from '../counter/orders/order_detail'
import { OrderEvents } from './order_events'

it.each(['viewOrderDetailsEvent', 'selectDueCollectionEvent'] as const)(
  '%s sends a missing amount as "null"',
  async event => {
    phone.messages = []
    new OrderEvents('order_list')[event](readOrderDetail(new JsonFields({ price: {} })))
    const told = ['go_to_clevertap_event', expect.stringContaining('"order_amount":"null"')]
    await vi.waitFor(() => expect(phone.messages).toContainEqual(told))
  },
)
