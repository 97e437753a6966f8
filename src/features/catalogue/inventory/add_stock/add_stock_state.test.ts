import { expect, it, vi } from 'vitest'
import '../../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../../app/page_stack'
import type { EnteredBatch } from '../../data/entered_batch'
import { type CashAccount, FormChoicesRepository } from '../../data/form_choices_repository'
import { AddStockState } from './add_stock_state'

const cash: CashAccount = { key: 'cash', nameBn: 'ক্যাশ' }
const bank: CashAccount = { key: 'bank', nameBn: 'ব্যাংক' }
const supplier = { supplierID: '7', supplierName: 'করিম' }

const open = (edited?: EnteredBatch) => {
  const page: Handle<EnteredBatch> = pageStack.push<EnteredBatch>(() => null)
  return { page, state: new AddStockState(page, edited) }
}

function type(state: AddStockState, quantity: string, unitPrice: string) {
  state.quantity.value = quantity
  state.unitPrice.value = unitPrice
  state.amountChanged()
}

function pay(state: AddStockState, amount: string) {
  state.paidAmount.value = amount
  state.amountChanged()
}

it.each<[string, (state: AddStockState) => void, string | undefined]>([
  ['no quantity', state => type(state, '0', ''), 'quantity'],
  ['no price, so nothing else is needed', state => type(state, '4', ''), undefined],
  ['paid, without an account', state => type(state, '4', '25'), 'account'],
  [
    'on credit, without a supplier',
    state => {
      type(state, '4', '25')
      state.chooseDue()
    },
    'supplier',
  ],
  [
    'on credit, nothing paid yet',
    state => {
      type(state, '4', '25')
      state.chooseDue()
      state.supplier.value = supplier
    },
    undefined,
  ],
  [
    'on credit, with an empty paid amount',
    state => {
      type(state, '4', '25')
      state.chooseDue()
      state.supplier.value = supplier
      pay(state, '')
    },
    'paidAmount',
  ],
])('finds the value that the books still need: %s', (_, enter, missing) => {
  const { state } = open()
  enter(state)
  expect(state.missing.value).toBe(missing)
})

it('counts a purchase as paid when exactly its total was paid', () => {
  const { state } = open()
  type(state, '3', '0.1')
  state.chooseDue()
  pay(state, '0.4')
  expect([state.isDue.value, state.due.value]).toEqual([true, -0.1])
  pay(state, '0.3')
  expect(state.isDue.value).toBe(false)
  state.chooseDue()
  type(state, '3', '0')
  expect(state.isDue.value).toBe(false)
})

const credit = { amount: 10, buyingPrice: 105, transactionType: 'due', amountCleared: 100 }

it.each<[string, EnteredBatch | undefined, (state: AddStockState) => void, EnteredBatch]>([
  [
    'the price is typed again',
    credit,
    state => {
      for (const price of ['', '1', '10', '105']) type(state, '10', price)
    },
    credit,
  ],
  [
    'the quantity is typed again',
    credit,
    state => {
      for (const quantity of ['', '0', '0.5', '10']) type(state, quantity, '105')
    },
    credit,
  ],
  [
    'a stored batch on credit was partly sold',
    { ...credit, buyingPrice: 10 },
    () => undefined,
    { ...credit, buyingPrice: 10 },
  ],
  [
    'credit was chosen first, then paid',
    undefined,
    state => {
      type(state, '10', '105')
      state.chooseDue()
      pay(state, '100')
      state.choosePaid()
    },
    { ...credit, transactionType: 'paid', amountCleared: 0 },
  ],
])('returns the payment that the owner chose: %s', async (_, edited, enter, given) => {
  const { page, state } = open(edited)
  Object.assign(state.supplier, { value: supplier })
  state.account.value = cash
  enter(state)
  state.save()
  expect(await page.result).toMatchObject(given)
})

it('pays from the cash account unless another was chosen, even while the accounts were loading', async () => {
  const accountsCome = vi.spyOn(FormChoicesRepository.prototype, 'getCashAccounts')
  const cases: [chosen: CashAccount | undefined, found: CashAccount | undefined][] = [
    [undefined, cash],
    [{ key: 'bank' }, bank],
    [{ key: 'closed' }, { key: 'closed' }],
  ]
  for (const [chosen, found] of cases) {
    const { state } = open()
    accountsCome.mockImplementationOnce(async () => {
      state.account.value = chosen
      return [bank, cash]
    })
    await state.loadAccounts()
    expect(state.account.value).toEqual(found)
  }
})
