import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../app/page_stack'
import { network } from '../../../common/api/network'
import type { Day } from '../../../common/formats/dates'
import { pickDate } from '../../../common/ui/date_picker/pick_date'
import { EntryListState } from './entry_list_state'

vi.mock('../../../common/ui/date_picker/pick_date')

let backend: ReturnType<typeof playBackend>
let page: Handle
let list: EntryListState

beforeEach(async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  pageStack.remove(pageStack.entries.value)
  backend = playBackend()
  pageStack.push(() => null)
  page = pageStack.push(() => null)
  list = new EntryListState(page)
})

const asked = async () =>
  (await backend.requests()).flatMap(({ path, query }) =>
    path.endsWith('income-expense-entries') ? [query] : [],
  )

it('requests the next page with the filters of the shown entries', async () => {
  await list.entries.load()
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
})

const firstOfMay = { year: 2021, month: 5, day: 1 }

it.each<[string, picked: ['start' | 'end', Day | undefined][], asked: [string, string][], shown: string[]]>([
  ['no first day', [['end', firstOfMay]], [['', '2021-05-01']], ['শুরু', '01/05/21']],
  [
    'a single day',
    [
      ['start', firstOfMay],
      ['end', firstOfMay],
    ],
    [
      ['2021-05-01', ''],
      ['2021-05-01', '2021-05-01'],
    ],
    ['01/05/21', '01/05/21'],
  ],
  [
    'a first day after the last day, which is refused',
    [
      ['end', firstOfMay],
      ['start', { ...firstOfMay, day: 2 }],
    ],
    [['', '2021-05-01']],
    ['শুরু', '01/05/21'],
  ],
  ['a calendar that is closed without a choice', [['start', undefined]], [], ['শুরু', 'শেষ']],
])('shows the dates that it requests: %s', async (_, picked, dates, shown) => {
  for (const [end, date] of picked) {
    vi.mocked(pickDate).mockResolvedValueOnce(date)
    await list.filters.chooseDate(end)
  }
  expect((await asked()).map(({ start_date, end_date }) => [start_date, end_date])).toEqual(dates)
  const { startLabel, endLabel } = list.filters.current
  expect([startLabel, endLabel]).toEqual(shown)
})

it('waits for a network without opening a dialog, and loads when there is one', async () => {
  let connect = () => {}
  const connected = new Promise<void>(resolve => {
    connect = resolve
  })
  vi.spyOn(network, 'untilConnected').mockReturnValue(connected)
  phone.isConnected = false
  await list.entries.load()
  expect([list.entries.progress.value, pageStack.top.value?.kind]).toEqual(['offline', 'page'])
  phone.isConnected = true
  connect()
  await vi.waitFor(() => expect(list.entries.items).toHaveLength(15))
})
