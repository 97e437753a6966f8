import { expect, it } from 'vitest'
import { JsonFields } from '../../../common/api/json_fields'
import { readBookEntryPage, readLedgerPage } from '../data/entry_records'
import { lineOfBookEntry, lineOfLedgerEntry } from './entry_line'

it.each([
  [
    { balance: '1500.50', root_account: 'expense', balance_status: 'paid', entry_at: '2023-03-05T10:20:30' },
    { amountText: '১,৫০০.৫০', sign: 'minus', status: 'paid', dateText: '৫ মার্চ ২০২৩' },
  ],
  [
    { balance: 20, root_account: 'income', entry_at: '5 January' },
    { amountText: '২০', sign: 'plus', status: 'due', dateText: '5 January' },
  ],
])('formats an entry of the home page: %o', (entry, shown) => {
  const { list } = readBookEntryPage(new JsonFields({ list: [entry] }))
  expect(lineOfBookEntry(list![0]!)).toMatchObject(shown)
})

it.each([
  ['the account that paid', 'cash', 'minus'],
  ['the account that was paid', 'bank', 'plus'],
  ['a head', undefined, 'plus'],
])('shows the right sign in the ledger of %s', (_, account, sign) => {
  const { list } = readLedgerPage(
    new JsonFields({ list: [{ credit_account_key: 'cash', debit_account_key: 'bank' }] }),
  )
  expect(lineOfLedgerEntry(list![0]!, account).sign).toBe(sign)
})

it('shows no amount for a ledger entry without one', () => {
  const { list } = readLedgerPage(new JsonFields({ list: [{ name_bn: 'ক্যাশ' }] }))
  expect(lineOfLedgerEntry(list![0]!)).toMatchObject({
    title: 'ক্যাশ',
    amountText: '',
    sign: 'plus',
  })
})
