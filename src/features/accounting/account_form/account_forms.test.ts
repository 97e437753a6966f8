import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../app/page_stack'
import type { CashAccount } from '../data/account_records'
import type { Head } from '../data/chart_records'
import { ChartRepository } from '../data/chart_repository'
import { HomeRepository } from '../data/home_repository'
import { reloadOnBookChange } from '../parts/book_version'
import { CashAccountFormState } from './cash_account_form_state'
import { HeadFormState } from './head_form_state'

let backend: ReturnType<typeof playBackend>

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  pageStack.remove(pageStack.entries.value)
  backend = playBackend()
})

const lastRequest = async () => (await backend.requests()).at(-1)

/** Saves, closes the dialog that opens, and returns the result of the page. */
async function save(page: Handle<unknown>, state: { save: () => Promise<void> }) {
  let result: unknown = 'still open'
  void page.result.then(given => {
    result = given
  })
  const saving = state.save()
  await vi.waitFor(() => expect(pageStack.top.value?.dialog.class).toBe('utility-dialog'))
  pageStack.back()
  await saving
  return result
}

const heads = () => new ChartRepository().getHeads('expense', 'utility')

async function openHead(name_bn?: string) {
  const all = await heads()
  const head = all.find(other => other.name_bn === name_bn)
  pageStack.push(() => null)
  const page = pageStack.push<Head>(() => null)
  const given = { title: '', rootAccount: 'Expense', accountType: 'utility', heads: all, head }
  return { page, state: new HeadFormState(page, given) }
}

async function openCashAccount() {
  const { list } = await new HomeRepository().getCashAccounts()
  pageStack.push(() => null)
  const page = pageStack.push(() => null)
  return { page, state: new CashAccountFormState(page, undefined, list) }
}

it('closes with the new head, which has the same root as the other heads of its type', async () => {
  const { page, state } = await openHead()
  state.fields.name.value = 'পানির বিল'
  state.fields.openingBalance.value = '12.5'
  expect(await save(page, state)).toMatchObject({ name_bn: 'পানির বিল', opening_balance: 12.5 })
  expect((await lastRequest())?.json).toMatchObject({ root_account: 'expense', balance_type: 'positive' })
})

it('keeps the icon, and the Bengali name until another name is typed', async () => {
  const untouched = await openHead('বিদ্যুৎ বিল')
  untouched.state.fields.openingBalance.value = '5'
  expect(await save(untouched.page, untouched.state)).toBeUndefined()
  expect((await lastRequest())?.json).toEqual({
    name: 'Electricity',
    name_bn: 'বিদ্যুৎ বিল',
    opening_balance: 5,
    icon: 'utility.svg',
  })
  const renamed = await openHead('বিদ্যুৎ বিল')
  renamed.state.fields.name.value = 'Power'
  await save(renamed.page, renamed.state)
  expect((await heads())[0]).toMatchObject({ name: 'Power', name_bn: 'Power' })
})

it.each<[string, () => unknown]>([
  ['the change is refused', () => backend.answer({ path: '*', body: { code: 201, message: 'Later' } })],
  ['the reply is unreadable', () => backend.answer({ path: '*', body: [] })],
  ['there is no network', () => Object.assign(phone, { isConnected: false })],
])('stays open when saving fails: %s', async (_, prepare) => {
  const page = pageStack.push(() => null)
  const state = new CashAccountFormState(page, undefined)
  state.fields.name.value = 'bKash'
  await prepare()
  expect(await save(page, state)).toBe('still open')
  expect(page.isOpen).toBe(true)
})

it('saves only once despite further taps, and closes the ledger below an edited account', async () => {
  const { list } = await new HomeRepository().getCashAccounts()
  pageStack.push(() => null)
  const ledger = pageStack.push(() => null)
  const page = pageStack.push(() => null)
  const state = new CashAccountFormState(page, list!.at(-1))
  await backend.answer({ path: '*', delay: 30 })
  const saved = save(page, state)
  pageStack.back()
  await state.save()
  await saved
  expect([page.isOpen, ledger.isOpen]).toEqual([false, false])
  expect(await lastRequest()).toMatchObject({
    method: 'PUT',
    json: { name: 'Mobile wallet', opening_balance: 0 },
  })
})

it.each([
  ['cash account', ['Loan ', 'Loan']],
  ['cash account', ['Loan', 'Old loan', 'Loan']],
  ['head', ['Loan ', 'Loan']],
  ['head', ['Loan', 'Old loan', 'Loan']],
])(
  'adds a %s only once after lost replies, with its debt and the last of the names in %j',
  async (kind, names) => {
    const { page, state } = await (kind === 'head' ? openHead() : openCashAccount())
    const { name, openingBalance, balanceType } = state.fields
    openingBalance.value = '1000'
    balanceType.value = 'negative'
    for (const [index, entered] of names.entries()) {
      name.value = entered
      const isLast = index === names.length - 1
      if (!isLast) await backend.answer({ method: index === 0 ? 'POST' : 'PUT', path: '*', isLost: true })
      await save(page, state)
      expect(page.isOpen).toBe(!isLast)
    }
    const added = kind === 'head' ? await heads() : await new ChartRepository().getHeads('asset', 'cash')
    expect(added.filter(account => account.opening_balance === -1000).map(account => account.name)).toEqual([
      names.at(-1),
    ])
  },
)

it('makes the page below reload if the form is closed after a lost reply', async () => {
  const { page, state } = await openCashAccount()
  const reload = vi.fn()
  reloadOnBookChange(pageStack.entries.value.at(-2)!, reload)
  state.fields.name.value = 'bKash'
  await backend.answer({ method: 'POST', path: '*', isLost: true })
  await save(page, state)
  expect(reload).not.toHaveBeenCalled()
  state.leave()
  expect(reload).toHaveBeenCalledOnce()
})

it('adds a head again if the first request never arrived, even if an equal head exists', async () => {
  const { page, state } = await openHead()
  state.fields.name.value = 'Electricity'
  await backend.answer({ method: 'POST', path: '*', status: 0 })
  expect(await save(page, state)).toBe('still open')
  await save(page, state)
  expect((await heads()).filter(({ name }) => name === 'Electricity')).toHaveLength(2)
})

it('changes a name back after a lost reply, for an account without a Bengali name', async () => {
  const { list } = await new HomeRepository().getCashAccounts()
  const page = pageStack.push(() => null)
  const state = new CashAccountFormState(page, { ...list!.at(-1)!, name: 'Loan', name_bn: '' })
  state.fields.name.value = 'Old loan'
  await backend.answer({ method: 'PUT', path: '*', isLost: true })
  await save(page, state)
  state.fields.name.value = 'Loan'
  await save(page, state)
  expect((await new HomeRepository().getCashAccounts()).list!.at(-1)).toMatchObject({
    name: 'Loan',
    name_bn: 'Loan',
  })
})

it('locks the opening balance if a debt is stored, but not if it is still 0', async () => {
  const account = { opening_balance: -500, should_opening_balance_update: true } as CashAccount
  const canChange = (opening_balance: number) =>
    new CashAccountFormState(
      pageStack.push(() => null),
      { ...account, opening_balance },
    ).canOpeningBalanceChange
  expect([canChange(-500), canChange(0)]).toEqual([false, true])
  const { state } = await openHead('বিদ্যুৎ বিল')
  expect(state.canOpeningBalanceChange).toBe(true)
  const head = { ...state.given.head!, opening_balance: -500 }
  expect(
    new HeadFormState(
      pageStack.push<Head>(() => null),
      { ...state.given, head },
    ),
  ).toMatchObject({
    canOpeningBalanceChange: false,
  })
})
