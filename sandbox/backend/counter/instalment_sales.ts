import { isJsonObject } from '../../../src/common/api/json_fields.ts'
import { refuse } from '../refuse.ts'
import type { Routes } from '../routes.ts'
import { readOrderForm } from './order_form.ts'

/** The request with which the host places an order that is paid in instalments. */
export const instalmentSales: Routes = {
  'POST v1/instalment-sales': (call, { orders }) => {
    if (!isJsonObject(call.json)) refuse('The order is missing.')
    const fields = Object.entries(call.json).flatMap(([name, value]): [string, string][] =>
      value === null ? [] : [[name, String(value)]],
    )
    const form = readOrderForm({ ...call, fields })
    const knownLines = new Set(form.lines.map(({ orderSkuId }) => orderSkuId))
    // If the lines belong to a placed order, that order is updated. Otherwise, a new order is placed.
    const standing = orders.all.find(({ items }) => items.some(({ id }) => knownLines.has(id)))
    const { id } = standing ? orders.update(standing.id, form) : orders.place(form)
    return { code: 200, order_id: id }
  },
}
