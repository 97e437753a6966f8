import { expect, it } from 'vitest'
import { Refusal } from '../../../common/api/api_failure'
import { Sale, SaleCustomer, SaleDiscount } from '../cart/sale'
import { SaleLine } from '../cart/sale_line'
import { changedOrderForm, newOrderForm } from './order_form'

const rice: Partial<SaleLine> = {
  skuId: '71',
  productName: 'মিনিকেট "চাল"',
  originalPrice: 200,
  wholeSalePrice: 185.5,
  quantity: 2,
  vatPercentage: 5,
  discountAmount: 10,
  discountPercentage: 1,
}

function cartOf(lines: Partial<SaleLine>[], fields: Partial<Sale> = {}) {
  const products = lines.map(line => Object.assign(new SaleLine(), line))
  return Object.assign(new Sale(), { products, ...fields })
}

it('writes real numbers with a fraction, and the fields in the sequence that the back-end expects', () => {
  const customer = Object.assign(new SaleCustomer(), { id: '5f0c' })
  const discount = Object.assign(new SaleDiscount(), {
    discountAmount: 15,
    isPercentage: 0,
    discountDetails: 'ঈদ',
  })
  const cart = cartOf([rice], { customer, discount, isVatEnable: true })
  const { form, json } = newOrderForm(cart, { amount: 150, method: 'cod' })
  const discountText = '{"original_amount":15.0,"is_percentage":0,"discount_details":"ঈদ"}'
  const skus =
    '[{"id":"71","order_sku_id":null,"price":200.0,"product_name":"মিনিকেট \\"চাল\\"","quantity":2.0,' +
    '"vat_percentage":5.0,"discount":5.0,"is_discount_percentage":1}]'
  expect([...form]).toEqual([
    ['customer_id', '5f0c'],
    ['paid_amount', '150.0'],
    ['payment_method', 'cod'],
    ['discount', discountText],
    ['skus', skus],
  ])
  expect(json).toBe(
    '{"customer_id":"5f0c","paid_amount":150.0,"payment_method":"cod",' +
      `"discount":${JSON.stringify(discountText)},"skus":${JSON.stringify(skus)}}`,
  )
})

it('leaves null fields out of the form, and sends 0 as the paid amount for a payment link', () => {
  const { form, json } = newOrderForm(cartOf([rice]), { amount: 99.5, method: 'payment_link' })
  expect([...form.keys()]).toEqual(['paid_amount', 'payment_method', 'skus'])
  expect(form.get('paid_amount')).toBe('0')
  expect(JSON.parse(json)).toMatchObject({ customer_id: null, paid_amount: 0, discount: null })
  expect(changedOrderForm(cartOf([]), { amount: 99.5, method: 'payment_link' }).form.get('paid_amount')).toBe(
    '99.5',
  )
})

it('refuses to make a new order without lines', () => {
  expect(() => newOrderForm(cartOf([]), { amount: 0, method: 'cod' })).toThrow(Refusal)
})

it.each<[string, Partial<SaleLine>, Partial<Sale>, object]>([
  ['a quick sale', { isFromQuickSell: true, skuId: '90001' }, {}, { id: null }],
  ['a line of a placed order', { orderSkuId: '45' }, {}, { order_sku_id: 45 }],
  ['a line added to a placed order', { orderSkuId: 'custom_7' }, {}, { order_sku_id: null }],
  ['a wholesale price without a discount', {}, { isWholeSaleEnable: true }, { price: 185.5, discount: 0 }],
  ['a sale without VAT', {}, { isVatEnable: false }, { vat_percentage: 0 }],
  ['a discount in taka', { discountPercentage: 0 }, {}, { discount: 10, is_discount_percentage: 0 }],
  ['a discount of 7 percent', { originalPrice: 15.5, discountAmount: 1.085 }, {}, { discount: 7 }],
  ['a discount on a price of 0', { originalPrice: 0, discountAmount: 0 }, {}, { discount: 0 }],
])('writes the right fields for %s', (_, line, fields, expected) => {
  const { form } = newOrderForm(cartOf([{ ...rice, ...line }], fields), { amount: 0, method: 'cod' })
  expect(JSON.parse(String(form.get('skus')))).toMatchObject([expected])
})
