import { expect, it } from 'vitest'
import { freshShop } from '../shop.ts'

it('updates the balances and dues when an order changes or stock is bought', () => {
  const { book, orders, catalogue } = freshShop()
  const { id: productId, skus } = [...catalogue.products.values()][0]!
  const cash = book.cashAccounts.find(({ key }) => key === 'cash')!
  const before = book.balanceOf(cash)
  const inBook = () => [book.balanceOf(cash) - before, book.entries[0]!.amount - book.entries[0]!.cleared]

  const bag = {
    skuId: undefined,
    orderSkuId: undefined,
    name: 'Bag',
    vat: 0,
    discount: 0,
    isPercentage: false,
  }
  const sale = { customerId: '501', discount: undefined, method: 'cod' }
  const { id } = orders.place({ ...sale, paid: 300, lines: [{ ...bag, price: 500, quantity: 2 }] })
  expect(inBook()).toEqual([300, 700])
  orders.pay(id, 700, 'cod')
  expect(inBook()).toEqual([1000, 0])
  orders.remove(id)
  expect(book.balanceOf(cash)).toBe(before)

  const due = { from_account: 'cash', transaction_type: 'due', amount_cleared: 50 }
  const supplier = { supplier_id: '502', supplier_name: 'Karim Traders' }
  catalogue.addStock(productId, skus[0]!.id, 2.5, 100, { ...due, ...supplier })
  expect(inBook()).toEqual([-50, 200])
})
