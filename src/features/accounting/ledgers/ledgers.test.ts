import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import '../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../app/page_stack'
import { HomeRepository } from '../data/home_repository'
import { AccountLedgerState } from './account_ledger_state'
import { HeadLedgerState } from './head_ledger_state'

let backend: ReturnType<typeof playBackend>
let page: Handle<boolean>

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
  await ledger.load()
  return ledger
}

async function openHead() {
  const { list } = await new HomeRepository().getHeadBalances()
  const ledger = new HeadLedgerState(page, list![0]!)
  await ledger.entries.load()
  return ledger
}

it.each([
  ['an account loads after every return from an entry', () => openAccount('bank'), 4],
  ['a head only after a change', openHead, 2],
])('%s; once something has changed, the page below hears of it', async (_, open, expected) => {
  const ledger = await open()
  for (const result of [undefined, true, false]) {
    const returned = ledger.openDetails(ledger.entries.items[0]!)
    pageStack.top.value?.close(result)
    await returned
  }
  expect(await loads()).toBe(expected)
  pageStack.back()
  expect(await page.result).toBe(true)
})

it('loads an account after its form was left, not when the form has saved and closed the ledger too', async () => {
  const ledger = await openAccount('bank')
  const left = ledger.edit()
  pageStack.top.value?.close(false)
  await left
  expect(await loads()).toBe(2)
  const saved = ledger.edit()
  pageStack.leave(pageStack.top.value!, 2, true)
  await saved
  expect([await loads(), await page.result]).toEqual([2, true])
})
