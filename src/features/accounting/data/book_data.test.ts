import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { failureText } from '../../../common/api/api_failure'
import { knownFailures } from '../../../common/api/known_failures'
import type { ListPage } from '../../../common/ui/paged'
import type { HeadBalance } from './account_records'
import { BalanceAdjustmentRepository } from './balance_adjustment_repository'
import { CashAccountRepository } from './cash_account_repository'
import { ChartRepository } from './chart_repository'
import { EntryRepository } from './entry_repository'
import { HeadReportRepository } from './head_report_repository'
import { HomeRepository } from './home_repository'

let backend: ReturnType<typeof playBackend>

const outcome = (answer: Promise<unknown>) => answer.catch(error => `failed: ${failureText(error)}`)

const income = {
  amount: '500',
  from_account_key: 'repair',
  to_account_key: 'bank',
  date: '2025-07-01 10:20:30',
  amount_cleared: '200',
}

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  backend = playBackend()
})

const always = { start_date: '', end_date: '' }

/** Returns the items of all pages of a list. */
async function whole<Item>(first: Promise<ListPage<Item>>): Promise<Item[]> {
  const { items, next } = await first
  return next ? [...items, ...(await whole(next()))] : [...items]
}

it('books an entry, finds it in the ledgers of both accounts, edits and deletes it', async () => {
  const entries = new EntryRepository()
  await entries.post('income', { ...income, note: 'নোট', customer_id: '502' })
  const july = { start_date: '2025-7-01', end_date: '2025-07-1', source_type: 'income' } as const
  const [entry] = (await entries.getEntries(july)).items
  expect(entry).toMatchObject({ balance: 500, balance_status: 'due', entry_at: '2025-07-01T10:20:30' })
  const id = entry!.id!

  await entries.post('income', { ...income, amount_cleared: '500', note: '' }, id)
  expect(await entries.getEntry(id)).toMatchObject({
    amount: 500,
    amount_cleared: 500,
    note: '',
    debit_account_key: 'bank',
    customer_details: { id: '502', name: 'Karim Traders' },
  })

  const ledger = async (key: string) =>
    (await whole(entries.getLedger(key))).filter(row => row.id === id).map(row => row.name_bn)
  expect([await ledger('bank'), await ledger('repair')]).toEqual([['মেরামত'], ['ব্যাংক একাউন্ট']])
  await entries.deleteEntry(id)
  expect(await ledger('bank')).toEqual([])
})

it('requests every page with the same filters, and uses only the query of `next_url`', async () => {
  const path = '/api/dev//v2/accounting/home/income-expense-entries'
  const filter = { start_date: '', end_date: '', source_type: 'expense' } as const
  const data = { list: [], next_url: '/../../../v1/partners/me/?limit=15&offset=15' }
  await backend.answer({ path: '*', body: { code: 200, data } })
  await whole(new EntryRepository().getEntries(filter))
  expect((await backend.requests()).slice(0, 2).map(({ path, query }) => [path, query])).toEqual([
    [path, filter],
    [path, { limit: '15', offset: '15', ...filter }],
  ])
})

it.each<[string, () => Promise<unknown>, reply: object]>([
  [
    'an entry after a lost reply',
    () => new EntryRepository().findPosted(income),
    { list: [{ id: 7, created_at: '2025-07-02T08:00:00' }], next_url: '?limit=15&offset=15' },
  ],
  [
    'the balance of a head',
    () => new HeadReportRepository().getHeadBalance({ key: 'none' } as HeadBalance, always),
    { list: Array.from({ length: 15 }, (_, id) => ({ key: `head ${id}` })) },
  ],
])('stops looking for %s at a page without new items', async (_, find, data) => {
  await backend.answer({ path: '*', times: 5, body: { code: 200, data } })
  expect(await find()).toBeUndefined()
  expect(await backend.requests()).toHaveLength(2)
})

it.each<[string, () => Promise<unknown>, reply: object, unknown]>([
  [
    'treats any code but 200 as a refusal of an income',
    () => new EntryRepository().post('income', income),
    { code: 201, message: 'Later' },
    'failed: Later',
  ],
  [
    'leaves it to the form to check the code of an expense',
    () => new EntryRepository().post('expense', income),
    { code: 403, message: 'No' },
    { code: 403, message: 'No' },
  ],
  [
    'accepts the reply to a successful change, whatever its data contains',
    () => new EntryRepository().post('expense', income),
    { code: 200, data: { amount: '12.5' } },
    { code: 200, message: undefined },
  ],
  [
    'reports "Something went wrong" for a failed change without a message',
    () => new EntryRepository().post('expense', income),
    { code: 500 },
    'failed: Something went wrong',
  ],
  [
    'rejects when an adjustment is refused',
    () => new BalanceAdjustmentRepository().adjust({ ...income, amount: 5, amount_cleared: 5 }, 'income'),
    { code: 403, message: 'Closed' },
    'failed: Closed',
  ],
  [
    'returns no heads if the owner may not see them',
    () => new ChartRepository().getHeads('expense', 'rent'),
    { code: 403, data: [{ name: 'Shop' }] },
    [],
  ],
  [
    'returns no cash accounts if the owner may not see them',
    () => new CashAccountRepository().getNames(),
    { code: 403, data: [{ name: 'Cash' }] },
    [],
  ],
  [
    'reads a balance that is not a number as undefined',
    () => new HomeRepository().getDues(),
    { code: 200, data: { total_balance: 'much', account_payable: 12.5 } },
    { total_balance: undefined, account_payable: 12.5, account_receivable: undefined },
  ],
  [
    'rejects a page with an entry that has no amount',
    () => new EntryRepository().getEntries({ start_date: '', end_date: '', source_type: '' }),
    { code: 200, data: { list: [{ id: 5 }] } },
    `failed: ${knownFailures.genericBn}`,
  ],
])('%s', async (_, ask, reply, expected) => {
  await backend.answer({ path: '*', body: reply })
  expect(await outcome(ask())).toEqual(expected)
})

it('sends an adjustment with amounts such as 200.0, to a path without a double slash', async () => {
  const adjustment = { amount: 200, from_account_key: 'adjustment', to_account_key: 'mobile_wallet' }
  await new BalanceAdjustmentRepository().adjust(
    { ...adjustment, date: '2025-07-01 10:20:30', amount_cleared: 200 },
    'income',
  )
  const [request] = await backend.requests()
  expect([request?.path, request?.fields]).toEqual([
    '/api/dev/v2/accounting/income',
    [
      ['amount', '200.0'],
      ['from_account_key', 'adjustment'],
      ['to_account_key', 'mobile_wallet'],
      ['date', '2025-07-01 10:20:30'],
      ['amount_cleared', '200.0'],
    ],
  ])
})
