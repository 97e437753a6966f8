import { beforeEach, expect, it, vi } from 'vitest'
import { playBackend } from '../../../../tests/played_backend'
import '../../../../tests/played_phone'
import { type Handle, pageStack } from '../../../app/page_stack'
import type { Loaded } from '../../../common/ui/loaded'
import { CashAccountListState } from '../cash_accounts/cash_account_list_state'
import { HeadListState } from '../chart/head_list_state'
import { EntryDetailsState } from '../entry_details/entry_details_state'
import { EntryListState } from '../entry_list/entry_list_state'
import { HeadReportState } from '../head_report/head_report_state'
import { markBookChanged } from './book_version'

let backend: ReturnType<typeof playBackend>

beforeEach(() => {
  backend = playBackend()
})

const rent = { title: '', rootAccount: 'expense', accountType: 'rent', canCreateAccount: true }

it.each<[string, (page: Handle) => Loaded<unknown>]>([
  ['the cash accounts', page => new CashAccountListState(page).accounts],
  ['the heads of a type', page => new HeadListState(page, rent).heads],
  ['the heads with their balances', page => new HeadReportState(page, '').heads],
  ['all entries', page => new EntryListState(page).entries],
  ['an entry', page => new EntryDetailsState(page, 101).entry],
])(
  'reloads %s only after a page above has changed the books, and hides the old data at once',
  async (_, open) => {
    const shown = open(pageStack.push(() => null))
    await shown.load()
    const before = shown.value.value
    expect(before).toBeDefined()
    pageStack.push(() => null).close()
    expect([shown.value.value, (await backend.requests()).length]).toEqual([before, 1])
    const above = pageStack.push(() => null)
    markBookChanged()
    above.close()
    expect(shown.value.value).toBeUndefined()
    await vi.waitFor(() => expect(shown.value.value).toBeDefined())
  },
)
