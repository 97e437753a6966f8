import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { failureText } from '../../../common/api/api_failure'
import { Constants } from '../../../common/formats/constants'
import { AccBalanceRepository } from './acc_balance_repository'
import { AccountListRepository } from './account_list_repository'
import { EntryDetailsRepository } from './entry_details_repository'
import { EntryListRepository } from './entry_list_repository'
import { ExpenseEntryRepository, IncomeEntryRepository } from './entry_posting'
import { ExpenseListRepository } from './expense_list_repository'
import { SpecificAccountListRepository } from './specific_account_list_repository'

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

it('books an entry, finds it in the ledgers of both sides, edits and deletes it', async () => {
  const repository = new IncomeEntryRepository()
  await repository.postIncomeEntry({ ...income, note: 'নোট', customer_id: '502' }, '')
  const july = { start_date: '2025-7-01', end_date: '2025-07-1', source_type: 'income' } as const
  const [entry] = (await new EntryListRepository().getEntryList(july)).list!
  expect(entry).toMatchObject({ balance: 500, balance_status: 'due', entry_at: '2025-07-01T10:20:30' })
  const id = entry!.id!

  await repository.postIncomeEntry({ ...income, amount_cleared: '500', note: '' }, `${id}`)
  const details = new EntryDetailsRepository()
  expect(await details.getEntryListDetails(id)).toMatchObject({
    amount: 500,
    amount_cleared: 500,
    note: '',
    debit_account_key: 'bank',
    customer_details: { id: '502', name: 'Karim Traders' },
  })

  const ledger = async (key: string) => {
    const rows = []
    let page = await new SpecificAccountListRepository().getEntryListForSpecificAcc(key)
    rows.push(...page.list!)
    while (page.next_url) {
      page = await new SpecificAccountListRepository().getEntryListForSpecificAcc(key, page.next_url)
      rows.push(...page.list!)
    }
    return rows.filter(row => row.id === id).map(row => row.key)
  }
  expect([await ledger('bank'), await ledger('repair')]).toEqual([['repair'], ['bank']])
  await details.deleteEntry(id)
  expect(await ledger('bank')).toEqual([])
})

it('asks for every page with the same filters behind the address that the page before named', async () => {
  const all = { start_date: '', end_date: '', source_type: '' } as const
  const repository = new EntryListRepository()
  const { next_url } = await repository.getEntryList(all)
  await repository.getEntryList({ ...all, source_type: 'expense' }, next_url)
  expect((await backend.requests()).map(({ path, query }) => [path, query])).toEqual([
    ['/api/dev//v2/accounting/home/income-expense-entries', all],
    [
      '/api/dev//v2/accounting/home/income-expense-entries',
      { limit: '15', offset: '15', ...all, source_type: 'expense' },
    ],
  ])
})

it.each<[string, () => Promise<unknown>, reply: object, unknown]>([
  [
    'an income is refused by any code but 200',
    () => new IncomeEntryRepository().postIncomeEntry(income, ''),
    { code: 201, message: 'Later' },
    'failed: Later',
  ],
  [
    'an expense leaves the code to its form',
    () => new ExpenseEntryRepository().postExpenseEntry(income, ''),
    { code: 403, message: 'No' },
    { code: 403, message: 'No' },
  ],
  [
    'a finished write is never a failure for what its data holds',
    () => new ExpenseEntryRepository().postExpenseEntry(income, ''),
    { code: 200, data: { amount: '12.5' } },
    { code: 200, message: undefined },
  ],
  [
    'a post that the back-end cannot answer says so in its own words',
    () => new ExpenseEntryRepository().postExpenseEntry(income, ''),
    { code: 500 },
    'failed: Something went wrong',
  ],
  [
    'a refused adjustment is a failure',
    () =>
      new AccBalanceRepository().balanceAdjustRequest({ ...income, amount: 5, amount_cleared: 5 }, 'income'),
    { code: 403, message: 'Closed' },
    'failed: Closed',
  ],
  [
    'a type whose accounts nobody may see has none',
    () => new ExpenseListRepository().fetchaccountChildList('expense', 'rent'),
    { code: 403, data: [{ name: 'Shop' }] },
    [],
  ],
  [
    'nor has a shop',
    () => new AccountListRepository().fetchAccountTypeList(),
    { code: 403, data: [{ name: 'Cash' }] },
    [],
  ],
  [
    'an entry without its amount spoils the page',
    () => new EntryListRepository().getEntryList({ start_date: '', end_date: '', source_type: '' }),
    { code: 200, data: { list: [{ id: 5 }] } },
    `failed: ${Constants.genericErrorBn}`,
  ],
])('%s', async (_, ask, reply, expected) => {
  await backend.answer({ path: '*', body: reply })
  expect(await outcome(ask())).toEqual(expected)
})

it('books an adjustment against its counterpart, with real amounts and one slash', async () => {
  const adjustment = { amount: 200, from_account_key: 'adjustment', to_account_key: 'mobile_wallet' }
  await new AccBalanceRepository().balanceAdjustRequest(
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
