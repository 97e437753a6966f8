/*
 * Reads the text fields of a request into a typed order, or throws a refusal. The items and the
 * discount arrive as JSON inside text fields, so they are parsed first and then read field by
 * field. An unreadable field leads to a refusal that carries its name, while readable values that
 * make no sense are refused with a sentence. Nothing is stored here, so a refused order leaves no
 * trace.
 */
import { JsonFields, JsonKindError } from '../../../src/common/api/json_fields.ts'
import { type ApiRequest, textOf } from '../api_request.ts'
import { Refusal, refuse } from '../refuse.ts'
import { paymentMethods } from './payment_methods.ts'

/** A new or changed order, as the counter sends it. */
export interface OrderForm {
  customerId: string | undefined
  paid: number
  method: string
  discount: OrderDiscount | undefined
  lines: LineForm[]
}

export interface OrderDiscount {
  amount: number
  isPercentage: boolean
  details: string
}

export interface LineForm {
  /** Undefined for a quick sale. */
  skuId: number | undefined
  /** The id of the placed order's line that this line changes. Undefined for a new line. */
  orderSkuId: number | undefined
  price: number
  name: string
  quantity: number
  vat: number
  discount: number
  isPercentage: boolean
}

/** Reads an order. Refuses an unreadable field by name, and an impossible order with a text for the owner. */
export function readOrderForm(call: ApiRequest): OrderForm {
  const method = textOf(call, 'payment_method') ?? malformed('payment_method')
  // Object.hasOwn keeps out names that every object inherits, such as toString, which a plain
  // lookup would accept.
  if (!Object.hasOwn(paymentMethods, method)) malformed('payment_method')
  const discount = textOf(call, 'discount')
  // The parsed array is wrapped in an object because the reader takes its lists by key.
  const lines = readJson('skus', textOf(call, 'skus'), json =>
    new JsonFields({ skus: json }).list('skus', readLine),
  )
  if (!lines?.length) refuse('The order has no items.')
  return {
    customerId: textOf(call, 'customer_id'),
    paid: readNumber('paid_amount', textOf(call, 'paid_amount')),
    method,
    discount: discount === undefined ? undefined : readJson('discount', discount, readDiscount),
    lines,
  }
}

function readLine(line: JsonFields): LineForm {
  const id = line.text('id')
  // An id that is given but isn't a number is refused. It doesn't turn the line into a quick sale.
  const read = {
    skuId: id === undefined ? undefined : readNumber('id', id),
    orderSkuId: line.int('order_sku_id'),
    price: required(line, 'price'),
    name: line.text('product_name') || malformed('product_name'),
    quantity: required(line, 'quantity'),
    vat: required(line, 'vat_percentage'),
    discount: required(line, 'discount'),
    isPercentage: line.int('is_discount_percentage') === 1,
  }
  // Fractions are allowed, so 0.5 of a kilogram passes. Price, VAT and discount may be 0, but the
  // quantity may not.
  if (read.quantity <= 0) refuse(`The quantity of ${read.name} must be greater than 0.`)
  if (read.price < 0 || read.vat < 0 || read.discount < 0) refuse(`The price of ${read.name} is invalid.`)
  return read
}

function readDiscount(json: unknown): OrderDiscount {
  const discount = new JsonFields(json)
  return {
    amount: required(discount, 'original_amount'),
    isPercentage: discount.int('is_percentage') === 1,
    details: discount.text('discount_details') ?? '',
  }
}

function required(fields: JsonFields, key: string): number {
  // A value of 0 is kept, since ?? reacts only to a missing one.
  return fields.real(key) ?? malformed(key)
}

function readNumber(name: string, text: string | undefined): number {
  // The check for empty text comes first because Number('') is 0, which would pass as an amount.
  // The text '0' isn't empty and is read as 0.
  return text && Number.isFinite(Number(text)) ? Number(text) : malformed(name)
}

function readJson<Value>(name: string, text: string | undefined, read: (json: unknown) => Value): Value {
  try {
    return read(JSON.parse(text ?? ''))
  } catch (error) {
    // Only parsing and type errors are blamed on the whole field. A refusal from inside, such as
    // one for the price of a line, goes on unchanged and keeps its more exact name. A missing text
    // is parsed as '' and ends here as a syntax error.
    if (error instanceof JsonKindError || error instanceof SyntaxError) malformed(name)
    throw error
  }
}

function malformed(field: string): never {
  // For paid_amount, the key stays paid_amount and the text reads 'The paid amount field is
  // invalid.'
  const message = { [field]: [`The ${field.replaceAll('_', ' ')} field is invalid.`] }
  throw new Refusal(400, `${field} is invalid`, { code: 400, message })
}
