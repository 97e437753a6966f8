import { expect, it } from 'vitest'
import { Sale, SaleDelivery, SaleDiscount } from './sale'
import { SaleLine } from './sale_line'
import { calculateTotals } from './totals'

const line = (fields: Partial<SaleLine>) => Object.assign(new SaleLine(), { quantity: 1 }, fields)

const rice = { discountedPrice: 100, vatPercentage: 5, quantity: 2, discountAmount: 10 }
const salt = { discountedPrice: 50 }
const delivery = Object.assign(new SaleDelivery(), { isDeliveryEnable: true, deliveryAmount: 60 })
const off = (discountAmount: number, isPercentage?: number) =>
  Object.assign(new SaleDiscount(), { discountAmount, isPercentage })

it.each<[string, Partial<SaleLine>[], Partial<Sale>, Partial<Sale>]>([
  ['that is empty', [], { totalAmount: 9 }, { totalAmount: 0, totalAmountWithoutDiscount: 0, totalVat: 0 }],
  [
    'with VAT, delivery and a discount of 10 %',
    [rice, salt],
    { isVatEnable: true, deliveryCharge: delivery, discount: off(10, 1) },
    {
      totalVat: 10,
      totalAmountWithoutDiscount: 320,
      totalAmountWithoutVat: 250,
      totalItemDiscount: 20,
      totalAmount: 288,
    },
  ],
  ['with a discount in taka', [rice, salt], { discount: off(20) }, { totalVat: 0, totalAmount: 230 }],
  ['with a discount above its price', [salt], { discount: off(60, 0) }, { totalAmount: -10 }],
  [
    'at wholesale, with a line that has no wholesale price',
    [{ ...rice, wholeSalePrice: 90 }, salt],
    { isWholeSaleEnable: true },
    { totalAmount: 230, totalItemDiscount: 20 },
  ],
  [
    'and rounds only the grand total',
    [{ discountedPrice: 33.333333 }],
    {},
    { totalAmount: 33.33, totalAmountWithoutDiscount: 33.333333 },
  ],
  [
    'without binary rounding errors',
    [{ discountedPrice: 0.1 }, { discountedPrice: 0.2 }, { discountedPrice: 0.705 }],
    {},
    { totalAmountWithoutDiscount: 1.005, totalAmount: 1.01 },
  ],
  ['without a VAT rate', [{ ...salt, vatPercentage: undefined }], { isVatEnable: true }, { totalAmount: 50 }],
])('calculates the totals of a sale %s', (_name, lines, cart, totals) => {
  const priced = Object.assign(new Sale(), cart, { products: lines.map(line) })
  expect(calculateTotals(priced)).toMatchObject(totals)
})

it('calculates the full total again after the discount was removed', () => {
  const sale = Object.assign(new Sale(), { products: [line(salt)], discount: off(20) })
  calculateTotals(sale).discount = undefined
  expect(calculateTotals(sale).totalAmount).toBe(50)
})

it('changes nothing when a line has no price', () => {
  const cart = Object.assign(new Sale(), {
    totalAmount: 7,
    isVatEnable: true,
    products: [line(rice), line({ productName: 'চা' })],
  })
  const before = structuredClone(cart)
  expect(() => calculateTotals(cart)).toThrow('চা')
  expect(structuredClone(cart)).toEqual(before)
})
