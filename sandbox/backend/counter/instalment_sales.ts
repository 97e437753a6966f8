import { isJsonObject } from '../../../src/common/api/json_fields.ts'
import { refuse } from '../refuse.ts'
import type { Routes } from '../routes.ts'
import { readOrderForm } from './order_form.ts'

/** Asked by the host, which sells in instalments by itself. */
export const instalmentSales: Routes = {
  'POST v1/instalment-sales': (call, { orders }) => {
    if (!isJsonObject(call.json)) refuse('The order is missing.')
    const fields = Object.entries(call.json).flatMap(([name, value]): [string, string][] =>
      value === null ? [] : [[name, String(value)]],
    )
    const form = readOrderForm({ ...call, fields })
    const knownLines = new Set(form.lines.map(({ orderSkuId }) => orderSkuId))
    // Lines of a placed order name it: then that one is paid, and no other is placed.
    const standing = orders.all.find(({ items }) => items.some(({ id }) => knownLines.has(id)))
    const { id } = standing ? orders.update(standing.id, form) : orders.place(form)
    return { code: 200, order_id: id }
  },
}
