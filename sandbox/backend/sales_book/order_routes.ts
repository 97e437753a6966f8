import { type ApiRequest, textOf } from '../api_request.ts'
import { stockOf } from '../catalogue/product.ts'
import { listedChannel } from '../catalogue/replies.ts'
import { readOrderForm } from '../counter/order_form.ts'
import { refuse } from '../refuse.ts'
import type { Routes } from '../routes.ts'
import type { Shop } from '../shop.ts'
import { orderDetails } from './order_details.ts'

export const orderRoutes: Routes = {
  'POST pos/v1/orders': (call, { orders }) => {
    const { id } = orders.place(readOrderForm(call))
    return { code: 200, message: 'Successful', order: { id } }
  },

  'GET pos/v1/orders/:id': (call, shop) => ({
    code: 200,
    message: 'Successful',
    order: orderDetails(orderOf(call, shop), shop),
  }),

  /** Changes an order, or only its note if no lines are sent. */
  'PUT pos/v1/orders/:id': (call, shop) => {
    const order = orderOf(call, shop)
    const note = textOf(call, 'note')
    if (textOf(call, 'skus') === undefined && note !== undefined) {
      shop.orders.setNote(order.id, note)
      return { code: 200, message: 'Successful' }
    }
    const { id } = shop.orders.update(order.id, readOrderForm(call))
    return { code: 200, message: 'অর্ডার আপডেট হয়েছে', order: { id } }
  },

  /** Changes the order's customer. Removes the customer if no id is sent. */
  'PUT pos/v1/orders/:id/update-customer': (call, shop) => {
    shop.orders.setCustomer(orderOf(call, shop).id, textOf(call, 'customer_id'))
    return { code: 200, message: 'কাস্টমার আপডেট হয়েছে' }
  },

  'GET pos/v1/orders/:id/generate-invoice': (call, shop) => ({
    code: 200,
    message: 'Successful',
    invoice: `https://shop.example/invoices/${orderOf(call, shop).id}.pdf`,
  }),

  'POST pos/v1/orders/:id/send-sms': sendReceipt,
  'POST pos/v1/orders/:id/send-email': (call, shop) => {
    const { customerId } = orderOf(call, shop)
    if (!shop.customers.find(({ id }) => id === customerId)?.email) refuse('Email Not Found')
    return sendReceipt(call, shop)
  },

  /** Returns the current products for the SKU ids of an older sale, such as `skus=[31]`. */
  'GET pos/v1/skus': (call, { catalogue }) => {
    const ids = /^\[(\d+(?:,\d+)*)\]$/.exec(call.query.get('skus') ?? '')?.[1]?.split(',')
    if (!ids) refuse('The skus field must be a list of ids.')
    const channelId = Number(call.query.get('channel_id'))
    return {
      code: 200,
      message: 'Successful',
      skus: ids.flatMap(id => {
        const found = catalogue.findSku(Number(id))
        if (!found) return []
        const { product, sku, isDeleted } = found
        return {
          id: sku.id,
          product_name: product.name,
          product_id: product.id,
          vat_percentage: product.vat,
          stock: stockOf(sku),
          app_thumb: product.thumb,
          combination: sku.combination,
          channel_data: sku.channels
            .filter(channel => channel.channelId === channelId)
            .map(channel => ({ ...listedChannel(channel, null), is_emi_available: 0 })),
          is_deleted: Number(isDeleted),
        }
      }),
    }
  },
}

function orderOf({ params }: ApiRequest, { orders }: Shop) {
  return orders.find(Number(params.id))
}

function sendReceipt(call: ApiRequest, shop: Shop) {
  if (orderOf(call, shop).customerId === undefined) refuse('The order has no customer.')
  return { code: 200, message: 'Successful', msg: 'Successful' }
}
