import { localTime, readLocalTime } from '../local_time.ts'
import { tileAddress } from '../pictures.ts'
import { refuse } from '../refuse.ts'
import type { Routes } from '../routes.ts'
import { answer } from './account_routes.ts'
import { type Account, type Book, type Entry, headOf, sum } from './book.ts'
import { isoTime } from './entry_routes.ts'

const day = 24 * 3600_000

const reports = [
  ['profit_loss', 'লাভ-ক্ষতি রিপোর্ট'],
  ['balance_sheet', 'ব্যালেন্স শিট'],
  ['journal', 'জার্নাল রিপোর্ট'],
]

export const homeRoutes: Routes = {
  'GET v2/accounting/home/training-video': () =>
    answer({ video_key: 'accounting', faq_url: 'https://help.example.com/accounting' }),

  'GET v2/accounting/home/asset-balance': (_, { book }) => {
    const list = book.cashAccounts.map(account => withBalance(account, book))
    return answer({ total_balance: sum(list.map(({ balance }) => balance)), list })
  },

  'GET v2/accounting/home/income-expense-balance': ({ query }, { book }) => {
    const entries = within(book.entries, query)
    const total = (kind: string) =>
      sum(entries.filter(entry => entry.kind === kind).map(({ amount }) => amount))
    const [income, expense] = [total('income'), total('expense')]
    return answer({
      total_balance: sum([income, -expense]),
      total_income_balance: income,
      total_expense_balance: expense,
    })
  },

  'GET v2/accounting/home/due-collection-balance': (_, { book }) => {
    const due = (kind: string) =>
      sum(book.entries.filter(entry => entry.kind === kind).flatMap(entry => [entry.amount, -entry.cleared]))
    const [receivable, payable] = [due('income'), due('expense')]
    return answer({
      total_balance: sum([receivable, -payable]),
      account_receivable: receivable,
      account_payable: payable,
    })
  },

  'GET v2/accounting/home/homepage-reports': () =>
    answer(
      reports.map(([key, name]) => ({
        key,
        report_bangla_name: name,
        url: `https://reports.example.com/${key}`,
        icon: tileAddress(name!, 200, 200, 'account_balance_wallet'),
      })),
    ),

  'GET v2/accounting/home/income-expense-entries': ({ query }, { book }) => {
    const kind = query.get('source_type')
    const found = within(book.entries, query).filter(entry => !kind || entry.kind === kind)
    const { list, next_url } = pageOf(found, query)
    return answer({ list: list.map(entry => listed(entry, book)), next_url })
  },

  'GET v2/accounting/home/account-list-balance': ({ query }, { book }) => {
    const root = query.get('root_account')
    const entries = within(book.entries, query).filter(({ kind }) => kind !== 'transfer')
    const heads = [...new Set(entries.map(headOf))].flatMap(key => {
      const head = book.party(key)
      if (!head?.root_account || (root && head.root_account !== root)) return []
      const { name, name_bn, icon, root_account } = head
      const balance = sum(entries.filter(entry => headOf(entry) === key).map(({ amount }) => amount))
      return { key, name, name_bn, icon, root_account, balance }
    })
    return answer({ list: pageOf(heads, query).list })
  },

  'GET v2/accounting/home/time-filter': () => {
    const [year = 0, month = 0] = localTime(Date.now()).split('-').map(Number)
    const day = (year: number, month: number, date: number) =>
      new Date(Date.UTC(year, month - 1, date)).toISOString().slice(0, 10)
    return answer([
      { title: 'এই মাস', start_date: day(year, month, 1), end_date: day(year, month + 1, 0) },
      { title: 'গত মাস', start_date: day(year, month - 1, 1), end_date: day(year, month, 0) },
      { title: 'এই বছর', start_date: day(year, 1, 1), end_date: day(year, 12, 31) },
    ])
  },

  /** Returns the ledger of an account or a head. Each row names the other account of the entry. */
  'GET v2/accounting/home/cash-accounts-entries/:key': ({ params, query }, { book }) => {
    const key = params.key!
    const { list, next_url } = pageOf(book.entriesOf(key), query)
    const rows = list.map(entry => {
      const other = book.party(entry.from === key ? entry.to : entry.from)
      return {
        id: entry.id,
        credit_account_key: entry.from,
        debit_account_key: entry.to,
        amount: entry.amount,
        amount_cleared: entry.cleared,
        note: entry.note,
        created_at: isoTime(entry.at),
        name: other?.name,
        name_bn: other?.name_bn,
        key: other?.key,
        icon: other?.icon,
      }
    })
    return answer({ list: rows, next_url })
  },
}

function withBalance(account: Account, book: Book) {
  return {
    ...account,
    balance: book.balanceOf(account),
    should_opening_balance_update: account.editable && account.opening_balance === 0,
  }
}

function listed(entry: Entry, book: Book) {
  const head = book.party(headOf(entry))
  return {
    id: entry.id,
    root_account: entry.kind === 'transfer' ? 'asset' : entry.kind,
    name: head?.name,
    name_bn: head?.name_bn,
    key: head?.key,
    icon: head?.icon,
    note: entry.note,
    created_at: isoTime(entry.at),
    entry_at: isoTime(entry.at),
    // A text in some entries and a number in others, as in replies of the real back-end.
    balance: entry.id % 2 === 0 ? entry.amount : entry.amount.toFixed(2),
    balance_status: entry.cleared < entry.amount ? 'due' : 'paid',
  }
}

/** Returns the entries from the start date to the end date, including both days. */
function within(entries: readonly Entry[], query: URLSearchParams): Entry[] {
  const [start, end] = [readDay(query.get('start_date')), readDay(query.get('end_date'))]
  return entries.filter(
    ({ at }) => at >= (start ?? 0) && at < (end === undefined ? Number.POSITIVE_INFINITY : end + day),
  )
}

/** Reads a day such as "2025-07-01", also without the leading zeros. */
function readDay(text: string | null): number | undefined {
  if (!text) return undefined
  const [year = '', month = '', day = ''] = text.split('-')
  const time = `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')} 00:00:00`
  return readLocalTime(time) ?? refuse('The date is invalid.')
}

function pageOf<Row>(rows: readonly Row[], query: URLSearchParams) {
  const [limit, offset] = [Number(query.get('limit') ?? 15), Number(query.get('offset') ?? 0)]
  const next = offset + limit
  return {
    list: rows.slice(offset, next),
    next_url: next < rows.length ? `?limit=${limit}&offset=${next}` : '',
  }
}
