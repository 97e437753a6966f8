import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../app/page_stack'
import { NetworkChecker } from '../../../common/api/network_checker'
import { pickDate } from '../../../common/ui/date_picker/pick_date'
import { EntryListState } from './entry_list_state'

vi.mock('../../../common/ui/date_picker/pick_date')

let backend: ReturnType<typeof playBackend>
let page: Handle<boolean>
let list: EntryListState

beforeEach(async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  for (const entry of [...pageStack.entries.value].reverse()) entry.close()
  backend = playBackend()
  pageStack.push(() => null)
  page = pageStack.push(() => null)
  list = new EntryListState(page)
})

const asked = async () =>
  (await backend.requests()).flatMap(({ path, query }) =>
    path.endsWith('income-expense-entries') ? [query] : [],
  )

function leave() {
  pageStack.back()
  return page.result
}

/** Opens the details of the first entry, which then close with this. */
async function returnFromDetails(result: boolean | undefined) {
  const returned = list.openDetails(list.entries.items[0]!)
  pageStack.top.value?.close(result)
  await returned
}

it('asks for the next page with the filters of the rows, and tells of a chosen filter when it closes', async () => {
  await list.load()
  await list.filters.chooseRoot('expense')
  await list.filters.choosePeriod({ title: 'Year', start_date: '2020-01-01', end_date: '' })
  await list.entries.loadNext()
  const filter = { start_date: '2020-01-01', end_date: '', source_type: 'expense' }
  expect(await asked()).toEqual([
    { start_date: '', end_date: '', source_type: '' },
    { start_date: '', end_date: '', source_type: 'expense' },
    filter,
    { limit: '15', offset: '15', ...filter },
  ])
  expect(list.filters.current).toMatchObject({ startLabel: '01/01/20', endLabel: 'শেষ' })
  expect(list.filters.periods).toHaveLength(4)
  expect(await leave()).toBe(true)
})

it('loads after a change in the details, which a later look at others does not undo', async () => {
  await list.load()
  await returnFromDetails(undefined)
  expect(await asked()).toHaveLength(1)
  await returnFromDetails(true)
  await returnFromDetails(false)
  expect(await asked()).toHaveLength(2)
  expect(await leave()).toBe(true)
})

it('leaves the page below alone when only dates were picked', async () => {
  await list.load()
  vi.mocked(pickDate).mockResolvedValueOnce(new Date(2021, 4, 1))
  await list.filters.chooseDate('start')
  expect((await asked()).at(-1)).toMatchObject({ start_date: '2021-05-01' })
  expect(await leave()).toBe(false)
})

it('opens one dialog without a network, not one for each request, and loads when there is one', async () => {
  let connect = () => {}
  const connected = new Promise<void>(resolve => {
    connect = resolve
  })
  vi.spyOn(NetworkChecker.instance, 'untilConnected').mockReturnValue(connected)
  const kinds = () => pageStack.entries.value.map(({ kind }) => kind)
  phone.isConnected = false
  await list.load()
  expect(kinds()).toEqual(['page', 'page', 'dialog'])
  phone.isConnected = true
  connect()
  await vi.waitFor(() => expect(list.entries.items).toHaveLength(15), 10_000)
  expect(kinds()).toEqual(['page', 'page'])
})
