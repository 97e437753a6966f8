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
  const page = pageStack.push(() => null)
  report = new HeadReportState(page, 'income', new Date(2024, 1, 10))
  await report.heads.load()
})

const asked = async () =>
  (await backend.requests()).flatMap(({ path, query }) =>
    path.endsWith('account-list-balance')
      ? [`${query.start_date} ${query.end_date} ${query.root_account}`]
      : [],
  )

it('starts with the current month, and restores the last filter when another one fails', async () => {
  await backend.answer({ path: '*/account-list-balance', body: { code: 500 } })
  await report.filters.chooseRoot('expense')
  expect(await asked()).toEqual(['2024-2-1 2024-2-29 income', '2024-2-1 2024-2-29 expense'])
  expect(report.filters.current).toMatchObject({
    root: 'income',
    startLabel: '1/2/2024',
    endLabel: '29/2/2024',
  })
})

it('refuses a first day after the end of the month with which it starts', async () => {
  vi.mocked(pickDate).mockResolvedValueOnce({ year: 2024, month: 3, day: 1 })
  await report.filters.chooseDate('start')
  expect(await asked()).toHaveLength(1)
  expect(report.filters.current.startLabel).toBe('1/2/2024')
})
