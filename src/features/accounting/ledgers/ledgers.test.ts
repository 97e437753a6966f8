import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import '../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../app/page_stack'
import { HomeRepository } from '../data/home_repository'
import { bookHasChanged } from '../parts/book_version'
import { AccountLedgerState } from './account_ledger_state'
import { HeadLedgerState } from './head_ledger_state'

let backend: ReturnType<typeof playBackend>
let page: Handle

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  for (const entry of [...pageStack.entries.value].reverse()) entry.close()
  backend = playBackend()
  pageStack.push(() => null)
  page = pageStack.push(() => null)
})

const loads = async () =>
  (await backend.requests()).filter(({ path }) => path.includes('/cash-accounts-entries/')).length

async function openAccount(key: string) {
  const { list } = await new HomeRepository().getCashAccounts()
  const ledger = new AccountLedgerState(page, list!.find(account => account.key === key)!)
  await ledger.entries.load()
  return ledger
}

async function openHead() {
  const { list } = await new HomeRepository().getHeadBalances()
  const ledger = new HeadLedgerState(page, list![0]!)
  await ledger.entries.load()
  return ledger
}

it.each([
  ['an account', () => openAccount('bank')],
  ['a head', openHead],
])('loads %s anew when an entry has changed, and only then', async (_, open) => {
  const ledger = await open()
  ledger.openDetails(ledger.entries.items[0]!).close()
  expect(await loads()).toBe(1)
  const details = ledger.openDetails(ledger.entries.items[0]!)
  bookHasChanged()
  details.close()
  expect(ledger.entries.items).toEqual([])
  await vi.waitFor(() => expect(ledger.entries.items).not.toEqual([]))
  expect(await loads()).toBe(2)
})
