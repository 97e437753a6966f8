import { expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import '../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../app/page_stack'
import type { HeadBalance } from '../data/account_records'
import { EntryRepository } from '../data/entry_repository'
import { HeadReportRepository } from '../data/head_report_repository'
import { HomeRepository } from '../data/home_repository'
import { markBookChanged } from '../parts/book_version'
import { AccountLedgerState } from './account_ledger_state'
import { HeadLedgerState } from './head_ledger_state'

const always = { start_date: '', end_date: '' }
const van = { key: 'van', root_account: 'expense' } as HeadBalance

it.each([
  [
    'an account',
    async (page: Handle) =>
      new AccountLedgerState(page, (await new HomeRepository().getCashAccount('cash'))!),
    150,
  ],
  [
    'a head',
    async (page: Handle) =>
      new HeadLedgerState(page, (await new HeadReportRepository().getHeadBalance(van, always))!, always),
    -150,
  ],
])('updates the balance of %s after an expense of 150 was deleted', async (_, open, difference) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = playBackend()
  const { ledger } = await open(pageStack.push(() => null))
  await ledger.entries.load()
  const before = ledger.account.value!.balance!
  const details = pageStack.push(() => null)
  const [, expense] = ledger.entries.items.filter(({ amount }) => amount === 150)
  await new EntryRepository().deleteEntry(expense!.id!)
  markBookChanged()
  // If either the balance or the entries fail to load, the page shows neither and offers a retry.
  await backend.answer({ path: '*/home/a*', status: 500 })
  details.close()
  await vi.waitFor(() => expect(ledger.entries.progress.value).toBe('failed'))
  expect(ledger.account.value).toBeUndefined()
  await ledger.entries.load()
  expect(ledger.account.value?.balance).toBe(before + difference)
})

it('shows a balance of 0 for a head without entries', async () => {
  const backend = playBackend()
  const { ledger } = new HeadLedgerState(
    pageStack.push(() => null),
    { ...van, balance: 150 },
    always,
  )
  await ledger.entries.load()
  const details = pageStack.push(() => null)
  markBookChanged()
  await backend.answer({ path: '*/account-list-balance', body: { code: 200, data: { list: [] } } })
  details.close()
  await vi.waitFor(() => expect(ledger.account.value?.balance).toBe(0))
})
