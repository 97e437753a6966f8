import { expect, it } from 'vitest'
import { phone } from '../../../../tests/played_phone'
import { CommonEventUtil } from './common_event_util'
import { EventForEKYC } from './event_for_ekyc'
import { FBAddToCart } from './fb_add_to_cart'

it('sends each kind of event to the host in its own format', async () => {
  await CommonEventUtil.logEvent('view_sales_list', 'home_page', 'order_list_page')
  phone.preferences.set('user_id', '42')
  await CommonEventUtil.logEvent('leave_form', 'list', 'product_add', { source: 'mine', step: '2' })
  new EventForEKYC().logNidEvent('nid_front', { attempt: 2 })
  await new FBAddToCart('storeShared', 1, 0).send()
  expect(phone.messages.filter(([name]) => name !== 'get_user_id')).toEqual([
    ['go_to_clevertap_event', '{"source":"order_list_page","medium":"home_page","event":"view_sales_list"}'],
    [
      'go_to_clevertap_event',
      '{"source":"product_add","step":"2","medium":"list","id":"42","event":"leave_form"}',
    ],
    ['set_ekyc_event', '{"name":"nid_front","data":{"attempt":2}}'],
    ['set_fb_event', '{"name":"ADD_TO_CART_EVENT","data":{"id":"1017","quantity":1,"price":0.0}}'],
  ])
})
