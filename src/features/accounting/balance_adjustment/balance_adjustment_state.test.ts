import { beforeEach, expect, it, vi } from 'vitest'
import { hangNextChange } from '../../../../tests/hanging_line'
import { playBackend } from '../../../../tests/played_backend'
import { type Handle, pageStack } from '../../../app/page_stack'
import type { CashAccount } from '../data/account_records'
import { HomeRepository } from '../data/home_repository'
import { BalanceAdjustmentState } from './balance_adjustment_state'

let backend: ReturnType<typeof playBackend>
let page: Handle

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  backend = playBackend()
  page = pageStack.push(() => null)
})

function adjust(balance: number | undefined, wanted: string) {
  const state = new BalanceAdjustmentState(page, [{ key: 'bank', balance } as CashAccount])
  state.balance.value = wanted
  return { state, submitted: state.submit() }
}

it.each([
  [1000, '1500', 'income', '500.0', 'adjustment', 'bank'],
  [0.3, '0.1', 'expense', '0.2', 'bank', 'adjustment'],
  [100, '-200', 'expense', '300.0', 'bank', 'adjustment'],
  [100, '100', 'income', '0.0', 'adjustment', 'bank'],
])('changes a balance from %s to %s with an %s of %s', async (balance, wanted, type, amount, from, to) => {
  const { submitted } = adjust(balance, wanted)
  await vi.waitFor(() => expect(pageStack.top.value?.dialog.class).toBe('utility-dialog'))
  pageStack.back()
  await submitted
  expect(page.isOpen).toBe(false)
  const [request] = await backend.requests()
  expect(request?.path).toBe(`/api/dev/v2/accounting/${type}`)
  expect(Object.fromEntries(request!.fields)).toMatchObject({
    amount,
    amount_cleared: amount,
    from_account_key: from,
    to_account_key: to,
  })
})

it.each([
  [100, '', true],
  [100, '12a', true],
  [undefined, '5', false],
])('sends nothing for an old balance of %s and the new balance "%s"', async (balance, wanted, isRefused) => {
  const { state, submitted } = adjust(balance, wanted)
  await submitted
  expect([state.isRefused.value, await backend.requests()]).toEqual([isRefused, []])
})

it('stays open when the adjustment is refused', async () => {
  await backend.answer({ path: '*', body: { code: 403, message: 'Closed' } })
  await adjust(100, '5').submitted
  expect(page.isOpen).toBe(true)
})

it.each([
  ['has arrived', false],
  ['arrives after the second tap', true],
])('adjusts a balance only once if the request without a reply %s', async (_, isLate) => {
  const { list } = await new HomeRepository().getCashAccounts()
  const bank = list!.find(({ key }) => key === 'bank')!
  const state = new BalanceAdjustmentState(page, [bank])
  state.balance.value = '70000'
  const arrive = hangNextChange(108)
  await state.submit()
  expect(page.isOpen).toBe(true)
  if (!isLate) await arrive()
  const sent = (await backend.requests()).length
  const submitted = state.submit()
  await vi.waitFor(async () => expect((await backend.requests())[sent]?.status).toBe(200))
  if (isLate) await arrive()
  await vi.waitFor(() => expect(pageStack.top.value?.dialog.class).toBe('utility-dialog'))
  pageStack.back()
  await submitted
  const after = (await new HomeRepository().getCashAccounts()).list!
  expect(after.find(({ key }) => key === 'bank')?.balance).toBe(70_000)
})
