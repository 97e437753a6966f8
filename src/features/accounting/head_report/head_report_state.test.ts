import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { pickDate } from '../../../common/ui/date_picker/pick_date'
import { HeadReportState } from './head_report_state'

vi.mock('../../../common/ui/date_picker/pick_date')

let backend: ReturnType<typeof playBackend>
let report: HeadReportState

beforeEach(async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  backend = playBackend()
  const page = pageStack.push<boolean>(() => null)
  report = new HeadReportState(page, 'income', new Date(2024, 1, 10))
  await report.load()
})

const asked = async () =>
  (await backend.requests()).flatMap(({ path, query }) =>
    path.endsWith('account-list-balance')
      ? [`${query.start_date} ${query.end_date} ${query.root_account}`]
      : [],
  )

it('opens on the month, and goes back to it when another filter fails', async () => {
  await backend.answer({ path: '*/account-list-balance', body: { code: 500 } })
  await report.filters.chooseRoot('expense')
  expect(await asked()).toEqual(['2024-2-1 2024-2-29 income', '2024-2-1 2024-2-29 expense'])
  expect(report.filters.current).toMatchObject({
    root: 'income',
    startLabel: '1/2/2024',
    endLabel: '29/2/2024',
  })
})

it('judges a range by the calendars, not by what is shown', async () => {
  const day = (date: Date | undefined) => vi.mocked(pickDate).mockResolvedValueOnce(date)
  const now = new Date()
  const today = new Date(now.getFullYear(), now.getMonth(), now.getDate())
  day(undefined)
  await report.filters.chooseDate('start')
  day(today)
  await report.filters.chooseDate('end')
  expect(await asked()).toHaveLength(2)
  expect(report.filters.current.endLabel).toMatch(/^\d\d\/\d\d\/\d\d$/)
  day(new Date(2023, 6, 1))
  await report.filters.chooseDate('start')
  expect((await asked()).at(-1)).toMatch(/^2023-07-01 \d{4}-\d\d-\d\d income$/)
})
