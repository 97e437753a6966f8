/*
 * Connects the product requests to Catalogue. A handler reads and checks its input, calls one
 * method of the catalogue, which finds the product and makes the change, and replies with a short
 * message or with details from replies.ts. The helpers for ids and for the time of the last
 * request are shared with the other route files.
 */
import { JsonFields } from '../../../src/common/api/json_fields.ts'
import type { ApiRequest } from '../api_request.ts'
import { readLocalTime } from '../local_time.ts'
import { orRefuse, refuse } from '../refuse.ts'
import type { Routes } from '../routes.ts'
import { notNegative, readAccounting, readProductForm } from './product_form.ts'
import { productDetails, productList, productLogs } from './replies.ts'

export const productRoutes: Routes = {
  'GET pos/v1/products': (call, { catalogue }) => ({
    message: 'Successful',
    data: productList(catalogue, {
      offset: wholeOf(call, 'offset') ?? 0,
      limit: wholeOf(call, 'limit') ?? 100,
      since: updatedAfter(call),
    }),
  }),

  'POST pos/v1/products': (call, { catalogue, partnerId }) => {
    const product = catalogue.add(readProductForm(call))
    // The partner and unit ids are sent as texts, the others as numbers. A missing unit is kept
    // apart because String would turn it into the text "null".
    return {
      message: 'Successful',
      product: {
        id: product.id,
        partner_id: String(partnerId),
        category_id: product.categoryId,
        name: product.name,
        vat_percentage: product.vat,
        unit_id: product.unitId === null ? null : String(product.unitId),
      },
    }
  },

  'PUT pos/v1/products/:id': (call, { catalogue }) => {
    // The form is read first, so an invalid form is refused even before the product is looked up.
    catalogue.update(idOf(call), readProductForm(call))
    return { message: 'Successful' }
  },

  'GET pos/v1/products/:id': (call, { catalogue }) => ({
    message: 'Successful',
    product: productDetails(catalogue, catalogue.find(idOf(call))),
  }),

  'DELETE pos/v1/products/:id': (call, { catalogue }) => {
    catalogue.remove(idOf(call))
    return { message: 'Successful' }
  },

  'GET pos/v1/products/:id/logs': (call, { catalogue }) => ({
    message: 'Successful',
    logs: productLogs(catalogue.find(idOf(call))),
  }),

  'PUT pos/v1/products/:id/change-publish-status/publish': (call, { catalogue }) => {
    catalogue.publish(idOf(call))
    return { message: 'Successful' }
  },

  'POST pos/v1/products/:id/add-stock': (call, { catalogue, customers, book }) => {
    const { skuId, stock, cost, accounting } = orRefuse(() => {
      const fields = new JsonFields(call.json)
      // Unlike the product form, this request refuses a stock of 0 as well as a missing one. The
      // accounting arrives as JSON text inside the JSON body, hence the second parse, and without
      // it all its values are null.
      return {
        skuId: Number(fields.text('sku_id')),
        stock: notNegative(fields, 'stock') || refuse('The stock field is required.'),
        cost: notNegative(fields, 'cost') ?? 0,
        accounting: readAccounting(new JsonFields(JSON.parse(fields.text('accounting_info') ?? '{}'))),
      }
    })
    // An account is optional, but one that is sent must be among the cash accounts of the shop's
    // book.
    if (accounting.from_account && !book.cashAccounts.some(({ key }) => key === accounting.from_account)) {
      refuse('The selected from account is invalid.')
    }
    // Suppliers are looked up among the customers, and only if the request has no name. This must
    // precede `addStock`, which passes the accounting on to `onBought` with the new batch.
    accounting.supplier_name ??= customers.find(({ id }) => id === accounting.supplier_id)?.name ?? null
    catalogue.addStock(idOf(call), skuId, stock, cost, accounting)
    return { message: 'Successful' }
  },
}

/**
 * A text that is no number gives NaN, which matches no record, so the lookup ends as not found.
 */
export const idOf = (call: ApiRequest) => Number(call.params.id)

/** Returns the time of the phone's last request, by the phone's own clock. Undefined if it isn't sent. */
export function updatedAfter({ query }: ApiRequest): number | undefined {
  const text = query.get('updated_after')
  if (text === null) return undefined
  // A time in a wrong format is refused and not treated as missing.
  return readLocalTime(text) ?? refuse('The updated after does not match the format Y-m-d H:i:s.')
}

function wholeOf({ query }: ApiRequest, name: string): number | undefined {
  const text = query.get(name)
  if (text === null) return undefined
  // Accepts digits only, so `20` passes, while `-1` and `1.5` are refused.
  return /^\d+$/.test(text) ? Number(text) : refuse(`The ${name} must be an integer.`)
}
