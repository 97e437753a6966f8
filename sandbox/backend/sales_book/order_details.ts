import Big from 'big.js'
import { units } from '../catalogue/reference_lists.ts'
import { paymentMethods } from '../counter/payment_methods.ts'
import { localTime } from '../local_time.ts'
import { tileAddress } from '../pictures.ts'
import type { Shop } from '../shop.ts'
import { isOff, type Order, type OrderItem, pricesOf } from './order.ts'
import { numberOf, paymentStatusOf } from './sales_book.ts'

export function orderDetails(order: Order, shop: Shop) {
  const { delivery, paymentLink: link } = order
  const customer = shop.customers.find(({ id }) => id === order.customerId)
  return {
    id: order.id,
    created_at: localTime(order.at),
    created_by_name: '01-রহিমা আক্তার',
    previous_order_id: null,
    partner_wise_order_id: numberOf(order),
    status: order.status,
    payment_status: paymentStatusOf(order),
    sales_channel_id: order.channelId,
    note: order.note ?? null,
    items: order.items.map(item => detailedItem(item, shop)),
    price: pricesOf(order),
    customer: customer && {
      id: customer.id,
      name: customer.name,
      mobile: customer.phone,
      pro_pic: customer.image,
      address: customer.address,
    },
    payments: order.payments.map(({ amount, method, at }) => ({
      amount,
      method,
      method_bn: paymentMethods[method],
      method_icon: tileAddress(paymentMethods[method]!, 200, 200, 'account_balance_wallet'),
      icon: null,
      created_at: localTime(at),
    })),
    promo_code: order.promo?.code ?? null,
    payment_link: link
      ? {
          id: link.id,
          status: link.isActive ? 'active' : 'inactive',
          link: `https://pay.example/${link.id}`,
          amount: link.amount,
          created_at: localTime(link.at),
        }
      : null,
    is_updatable: !isOff(order) && !delivery?.requestId,
    is_registered_for_zdelivery: 0,
    delivery_method: delivery?.method ?? null,
    delivery_request_id: delivery?.requestId ?? null,
  }
}

function detailedItem(item: OrderItem, { catalogue }: Shop) {
  const known = item.skuId === undefined ? undefined : catalogue.findSku(item.skuId)
  return {
    id: item.id,
    name: item.name,
    sku_id: item.skuId ?? null,
    app_thumb: known?.product.thumb ?? null,
    combination: known?.sku.combination ?? null,
    quantity: item.quantity,
    unit_original_price: item.price,
    unit_discounted_price_without_vat: new Big(item.price).minus(item.discount).toNumber(),
    unit_discount: item.discount,
    is_emi_available: 0,
    unit: units.find(({ id }) => id === known?.product.unitId)?.name_bn ?? null,
    vat_percentage: item.vat,
    warranty: known?.product.warranty ?? null,
    warranty_unit: known?.product.warrantyUnit ?? null,
    note: null,
  }
}
