import { beforeEach, expect, it, vi } from 'vitest'
import { hangNextChange } from '../../../../tests/hanging_line'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../app/page_stack'
import { dateTimeOf } from '../../../common/formats/dates'
import { pickDate } from '../../../common/ui/date_picker/pick_date'
import { toasts } from '../../../common/ui/toasts/toasts'
import { EntryRepository } from '../data/entry_repository'
import { expense, income } from './income_expense_kinds'
import { IncomeExpenseState } from './income_expense_state'
import { TransferEntryState } from './transfer_entry_state'

vi.mock('../../../common/ui/date_picker/pick_date')

let backend: ReturnType<typeof playBackend>
let page: Handle

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  pageStack.remove(pageStack.entries.value)
  backend = playBackend()
  phone.answers.customer_select = JSON.stringify({ customer_id: '502', customer_name: 'Karim Traders' })
  pageStack.push(() => null)
  page = pageStack.push(() => null)
})

/** Returns the path, the fields and the file names of the last POST request. */
async function posted() {
  const request = (await backend.requests()).findLast(({ method }) => method === 'POST')
  const files = request?.files.map(({ name, filename }) => [name, filename]) ?? []
  return request && { path: request.path, ...Object.fromEntries([...request.fields, ...files]) }
}

/** Submits the form and closes the dialog that opens. */
async function submit(state: { submit: () => Promise<void> }) {
  const submitted = state.submit()
  await vi.waitFor(() => expect(pageStack.top.value?.dialog.class).toBe('utility-dialog'))
  pageStack.back()
  await submitted
}

/** Returns the newest editable entry of this kind that `fits`. */
async function stored(source_type: string, fits: (entry: { attachments: string[] }) => boolean = () => true) {
  const { items } = await new EntryRepository().getEntries({
    start_date: '',
    end_date: '',
    source_type: source_type as 'income',
  })
  for (const { id } of items) {
    const entry = await new EntryRepository().getEntry(id!)
    if (entry.editable && fits(entry)) return entry
  }
  throw new Error(`the book has no such ${source_type}`)
}

function expenseOf(amount: string) {
  const state = new IncomeExpenseState(page, expense)
  state.form.amount.value = amount
  state.head.value = ['van', 'ভ্যান ভাড়া']
  return state
}

it('books a partly paid expense only once, despite further taps', async () => {
  const state = expenseOf('0500')
  state.isDue.value = true
  state.paid.value = '120'
  await state.chooseContact()
  const saved = submit(state)
  pageStack.back()
  await state.submit()
  await saved
  expect(page.isOpen).toBe(false)
  expect(await posted()).toMatchObject({
    path: '/api/dev//v2/accounting/expense',
    amount: '500',
    from_account_key: 'cash',
    to_account_key: 'van',
    amount_cleared: '120',
    customer_id: '502',
  })
  expect((await backend.requests()).filter(({ method }) => method === 'POST')).toHaveLength(1)
})

it('shows a single error, and marks the fields that are missing', async () => {
  const state = new IncomeExpenseState(page, income)
  state.isDue.value = true
  const marked = () => (['contact', 'account', 'head'] as const).filter(state.isMissing)
  await state.submit()
  expect([toasts.toasts.value.at(-1)?.message, marked()]).toEqual(['টাকার পরিমাণ দেয়া বাকি আছে।', ['contact']])
  state.form.amount.value = '5'
  await state.submit()
  expect([toasts.toasts.value.at(-1)?.message, marked()]).toEqual([
    'খাত সিলেক্ট করা বাকি আছে।',
    ['contact', 'head'],
  ])
  expect(await posted()).toBeUndefined()
})

it('shows the code of a refused expense, and the message for a refused income', async () => {
  await expenseOf('.0').submit()
  expect(toasts.toasts.value.at(-1)).toMatchObject({ kind: 'snack-bar', message: 'Failed 403' })
  const state = new IncomeExpenseState(page, income)
  state.form.amount.value = '.0'
  state.head.value = ['repair', 'মেরামত']
  await state.submit()
  expect(pageStack.top.value?.dialog.label).toBe('সফল হয় নি।')
  expect(page.isOpen).toBe(true)
})

it('keeps the typed amount when there is no network', async () => {
  phone.isConnected = false
  const state = expenseOf('500')
  await submit(state)
  expect([page.isOpen, state.form.amount.value, await posted()]).toEqual([true, '500', undefined])
})

it('sends a stored entry unchanged, and its note only if it was changed', async () => {
  const entry = await stored('expense', ({ attachments }) => attachments.length === 2)
  const unchanged = new IncomeExpenseState(page, expense, { ...entry, note: 'Old' })
  await submit(unchanged)
  const sent = await posted()
  expect(sent).toMatchObject({
    path: `/api/dev//v2/accounting/expense/${entry.id}`,
    amount: String(entry.amount),
    from_account_key: entry.credit_account_key,
    to_account_key: entry.debit_account_key,
    date: entry.created_at?.replace('T', ' '),
    amount_cleared: String(entry.amount_cleared),
    'attachments[0]': 'attachment-0.jpg',
    'attachments[1]': 'attachment-1.jpg',
  })
  expect(sent).not.toHaveProperty('note')

  const emptied = new IncomeExpenseState(
    pageStack.push(() => null),
    expense,
    { ...entry, note: 'Old' },
  )
  emptied.form.note.value = ''
  emptied.form.pictures.remove(emptied.form.pictures.list.value[0]!)
  await submit(emptied)
  expect(await posted()).toMatchObject({ note: '', 'attachments[0]': 'attachment-0.jpg' })
  expect(await posted()).not.toHaveProperty('attachments[1]')
})

it('restores the old note at once if it is typed again after a request that hung', async () => {
  const entry = { ...(await stored('expense')), note: 'Old' }
  const state = new IncomeExpenseState(page, expense, entry)
  state.form.note.value = 'New'
  const arrive = hangNextChange(50)
  await submit(state)
  await arrive()
  state.form.note.value = 'Old'
  await submit(state)
  expect((await new EntryRepository().getEntry(entry.id!)).note).toBe('Old')
})

it('sends nothing if a stored picture cannot be loaded, and loads it again at the next attempt', async () => {
  const entry = await stored('expense')
  const attachments = ['/pictures/none.png']
  const state = new IncomeExpenseState(page, expense, { ...entry, attachments })
  await submit(state)
  expect(await posted()).toBeUndefined()
  const answered = globalThis.fetch
  vi.stubGlobal('fetch', (url: string, options: RequestInit) =>
    answered(url.replace('none', 'receipt'), options),
  )
  await submit(state)
  expect(await posted()).toHaveProperty('attachments[0]')
})

it('keeps the time of a stored entry unless another day is chosen', async () => {
  const entry = await stored('income')
  const { date } = new IncomeExpenseState(page, income, { ...entry, created_at: '2023-03-05T10:20:30' }).form
  expect([date.shown.value, date.sent]).toEqual(['05/03/2023', '2023-03-05 10:20:30'])
  // The calendar opens on the shown day, and the owner may confirm it without choosing another.
  vi.mocked(pickDate).mockImplementationOnce(async ({ initial }) => initial)
  await date.choose()
  expect(date.sent).toBe('2023-03-05 10:20:30')
  const { year, month, day } = dateTimeOf(new Date())
  vi.mocked(pickDate).mockResolvedValueOnce({ year, month, day })
  await date.choose()
  expect(date.sent.slice(0, 4)).toBe(String(year))
  expect(date.sent).not.toContain('00:00:00')
  vi.mocked(pickDate).mockResolvedValueOnce({ year: 2023, month: 3, day: 5 })
  await date.choose()
  expect(date.sent).toBe('2023-03-05 10:20:30')
})

it('sends a stored transfer with its accounts on the same sides', async () => {
  const fresh = new TransferEntryState(page)
  fresh.form.amount.value = '5'
  await submit(fresh)
  expect(await posted()).toMatchObject({ from_account_key: 'cash', to_account_key: 'cash' })
  const { items } = await new EntryRepository().getEntries({
    start_date: '',
    end_date: '',
    source_type: '',
  })
  const { id } = items.find(({ root_account }) => root_account === 'asset')!
  const entry = await new EntryRepository().getEntry(id!)
  await submit(new TransferEntryState(page, entry))
  expect(await posted()).toMatchObject({
    from_account_key: entry.credit_account_key,
    to_account_key: entry.debit_account_key,
  })
})

it.each([
  ['with the same amount', '500'],
  ['with a corrected amount', '600'],
])('books an entry only once after a lost reply, %s', async (_, corrected) => {
  const state = expenseOf('500')
  state.form.note.value = 'Two vans'
  await backend.answer({ method: 'POST', path: '*', isLost: true })
  await submit(state)
  expect(page.isOpen).toBe(true)
  state.form.amount.value = corrected
  state.form.note.value = ''
  await submit(state)
  expect(page.isOpen).toBe(false)
  const { items } = await new EntryRepository().getLedger('van')
  const booked = items.filter(({ created_at }) => created_at === state.form.date.sent.replace(' ', 'T'))
  expect(booked.map(({ amount, note }) => [amount, note])).toEqual([[Number(corrected), '']])
})

it.each([
  ['600', '200'],
  ['150', '150'],
])('keeps the paid part, up to the amount, when the amount is corrected to %s', async (corrected, paid) => {
  const customer_details = { id: '502', name: 'Karim Traders' }
  const entry = { ...(await stored('expense')), amount: 500, amount_cleared: 200, customer_details }
  const state = new IncomeExpenseState(page, expense, entry)
  // While the amount is being typed, its first digit alone is less than the paid part.
  state.form.amount.value = corrected[0]!
  await backend.answer({ method: 'POST', path: '*', body: { code: 403 } })
  await state.submit()
  state.form.amount.value = corrected
  await submit(state)
  expect(await posted()).toMatchObject({ amount: corrected, amount_cleared: paid })
})

it('asks before it closes a form that was touched', () => {
  const state = expenseOf('')
  state.form.fields.touch()
  pageStack.back()
  expect([page.isOpen, pageStack.top.value?.kind]).toEqual([true, 'dialog'])
  const untouched = pageStack.push(() => null)
  new TransferEntryState(untouched)
  pageStack.back()
  expect(untouched.isOpen).toBe(false)
})
