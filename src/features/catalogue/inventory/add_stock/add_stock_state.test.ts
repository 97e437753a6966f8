import { expect, it, vi } from 'vitest'
import '../../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../../app/page_stack'
import type { EnteredBatch } from '../../data/entered_batch'
import { type CashAccount, OffersRepository } from '../../data/offers_repository'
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
  state.quantityChanged()
  state.unitPrice.value = unitPrice
  state.amountChanged()
}

function pay(state: AddStockState, amount: string) {
  state.paidAmount.value = amount
  state.amountChanged()
}

it.each<[string, (state: AddStockState) => void, string | undefined]>([
  ['no quantity', state => type(state, '0', ''), 'quantity'],
  ['no price: the accounts hear nothing of it', state => type(state, '4', ''), undefined],
  ['paid from no account', state => type(state, '4', '25'), 'account'],
  [
    'on credit from nobody',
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
    'on credit without a word on what was paid',
    state => {
      type(state, '4', '25')
      state.chooseDue()
      state.supplier.value = supplier
      pay(state, '')
    },
    'paidAmount',
  ],
])('asks for what the accounts need: %s', (_, enter, missing) => {
  const { state } = open()
  enter(state)
  expect(state.missing.value).toBe(missing)
})

it('counts a purchase as paid as soon as nothing is due, to the paisa', () => {
  const { state } = open()
  type(state, '3', '0.1')
  state.chooseDue()
  pay(state, '0.4')
  expect([state.isDue.value, state.due.value]).toEqual([true, -0.1])
  pay(state, '0.3')
  expect(state.isDue.value).toBe(false)

  state.chooseDue()
  type(state, '3', '')
  type(state, '3', '0.2')
  expect(state.isDue.value).toBe(true)

  type(state, '3', '0')
  state.chooseDue()
  expect(state.isDue.value).toBe(false)
})

it('forgets price and payment with the quantity', async () => {
  const { page, state } = open({ id: 5, serial: 2, amount: 5, buyingPrice: 12, transactionType: 'due' })
  type(state, '', '')
  type(state, '2.50', '')
  state.save()
  expect(await page.result).toEqual({
    id: 5,
    serial: 2,
    amount: 2.5,
    buyingPrice: 0,
    transactionType: 'paid',
  })
})

it('pays from the cash box unless another account was chosen, also while the accounts were on their way', async () => {
  const accountsCome = vi.spyOn(OffersRepository.prototype, 'getCashAccounts')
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
