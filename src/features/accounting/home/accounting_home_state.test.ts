import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import { phone } from '../../../../tests/played_phone'
import { pageStack } from '../../../app/page_stack'
import { network } from '../../../common/api/network'
import { markBookChanged } from '../parts/book_version'
import { AccountingHomeState } from './accounting_home_state'
import { monthLabel } from './home_section'

let backend: ReturnType<typeof playBackend>
let home: AccountingHomeState

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  pageStack.remove(pageStack.entries.value)
  backend = playBackend()
  pageStack.push(() => null)
  home = new AccountingHomeState(pageStack.push(() => null))
})

const shown = () =>
  Object.values(home.sections).map(({ value: { value } }) =>
    value === undefined ? 'waiting' : value === null ? 'failed' : 'shown',
  )
const allShown = () => vi.waitFor(() => expect(shown()).toEqual(Array(6).fill('shown')))
const events = () =>
  phone.messages.flatMap(([name, event]) =>
    name === 'set_clevertap_event' ? [JSON.parse(event as string)] : [],
  )

it('loads all sections at once, and sends the landing event as soon as the heads are loaded', async () => {
  await backend.answer({ path: '*/account-list-balance', delay: 60 })
  await backend.answer({ path: '*/due-collection-balance', delay: 120 })
  await home.load()
  await vi.waitFor(async () => expect(await backend.requests()).toHaveLength(7))
  expect(shown()).toContain('waiting')
  await allShown()
  expect(events()).toEqual([
    expect.objectContaining({
      eventName: 'view_expense_tracker_landing',
      'current balance': expect.stringMatching(/^\d/),
      'net income type': expect.stringMatching(/^(Loss|Profit)$/),
    }),
  ])
  expect(events()[0]).not.toHaveProperty('due balance')
})

it('reloads a failed section alone, and shows its failure until the reply', async () => {
  await backend.answer({ path: '*/homepage-reports', body: { code: 500 } })
  await home.load()
  await vi.waitFor(() => expect(shown()).toEqual(['shown', 'shown', 'shown', 'failed', 'shown', 'shown']))
  const loading = home.sections.reports.load()
  expect(shown()[3]).toBe('failed')
  await loading
  expect(shown()[3]).toBe('shown')
  expect(await backend.requests()).toHaveLength(8)
})

it('reloads all sections after a change in the books on any page, and only then', async () => {
  await home.load()
  await allShown()
  const leave = (page: { close(): void }) => {
    page.close()
    return allShown()
  }
  await leave(home.open('AccountingListMain'))
  expect(await backend.requests()).toHaveLength(7)
  home.openReport('expense')
  const ledger = pageStack.push(() => null)
  markBookChanged()
  ledger.close()
  await leave(pageStack.top.value!)
  await vi.waitFor(async () => expect(await backend.requests()).toHaveLength(14))
})

it('hides the old data when it reloads without a network, and loads when there is one', async () => {
  let connect = () => {}
  const connected = new Promise<void>(resolve => {
    connect = resolve
  })
  vi.spyOn(network, 'untilConnected').mockReturnValue(connected)
  await home.load()
  await allShown()
  phone.isConnected = false
  await home.load()
  expect(new Set(shown())).toEqual(new Set(['waiting']))
  expect(pageStack.top.value?.kind).toBe('dialog')
  expect(await backend.requests()).toHaveLength(7)
  phone.isConnected = true
  connect()
  await vi.waitFor(async () => expect(await backend.requests()).toHaveLength(14))
  expect(pageStack.top.value?.kind).toBe('page')
})

it('shows the month of the loaded amounts, even after that month has ended', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2025, 5, 30, 23, 59) })
  await home.load()
  await allShown()
  vi.setSystemTime(new Date(2025, 6, 1))
  expect([monthLabel(home.sections.profit), monthLabel(home.sections.heads)]).toEqual([
    ' (জুন মাস)',
    ' (জুন মাস)',
  ])
  vi.useRealTimers()
})

it('sends an event for a menu choice, and passes the address of the training video to the host', async () => {
  phone.answers.get_accounting_video = JSON.stringify({ video_url: 'https://films.example.com/7' })
  await home.load()
  await allShown()
  for (const key of ['Account List', 'Play video']) {
    home.menu.choose(home.menu.entries.find(entry => entry.key === key)!)
  }
  await vi.waitFor(() => expect(phone.messages).toContainEqual(['play_video', 'https://films.example.com/7']))
  expect(events()).toContainEqual({
    eventName: 'select_from_overflow_menu',
    medium: 'screen_accounting_home_landing',
    source: 'screen_accounting_home_landing',
    'selected menu': 'Account List',
  })
})
