import { expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { groupedByDay, TransactionListState } from './transaction_list_state'

const paid = (id: number, entry_at: string, amount: number) => ({
  id,
  entry_at,
  amount,
  amount_cleared: amount,
  interest: 0,
  bank_transaction_charge: 0,
})

const path = 'v2/accounting/reports/online-transactions'
const reply = (data: object[]) => ({ path, body: { code: 200, data } })

it('stores the total of successive transactions with the same day in the first of them', () => {
  const rows = [paid(1, 'a', 100), paid(2, 'a', 50.5), paid(3, 'b', 20), paid(4, 'a', 1)]
  const totals = groupedByDay(rows as never).map(({ isDayHead, dayTotal }) => isDayHead && dayTotal)
  expect(totals).toEqual([150.5, false, 20, 1])
})

it('lists a transaction only once after new ones have pushed it onto the next page', async () => {
  const backend = playBackend()
  await backend.answer(reply([paid(3, 'a', 5), paid(2, 'a', 7)]))
  await backend.answer(reply([paid(2, 'a', 7), paid(1, 'a', 9)]))
  const { transactions } = new TransactionListState(pageStack.push(() => null))
  await transactions.load()
  await transactions.loadNext()
  expect(transactions.items.map(({ id, dayTotal }) => [id, dayTotal])).toEqual([
    [3, 12],
    [2, 0],
    [1, 9],
  ])
})

it('continues after the last page that was loaded, and retries a page that has failed', async () => {
  const backend = playBackend()
  const { transactions } = new TransactionListState(pageStack.push(() => null))
  await transactions.load()
  phone.isConnected = false
  await transactions.loadNext()
  phone.isConnected = true
  await transactions.loadNext()
  expect(transactions.items).toHaveLength(30)
  await backend.answer({ path, status: 500 })
  vi.spyOn(console, 'error').mockImplementation(() => undefined)
  await transactions.loadNext()
  await transactions.loadNext()
  const offsets = (await backend.requests()).map(({ query }) => query.offset)
  expect(offsets).toEqual(['0', '15', '30', '30'])
})
