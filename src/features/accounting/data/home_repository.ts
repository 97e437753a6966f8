import { accounting } from '../../../common/api/addresses'
import { withQuery } from '../../../common/api/form_and_query'
import type { JsonFields } from '../../../common/api/json_fields'
import { dateTimeOf } from '../../../common/formats/dates'
import { readBalance, readCashAccount, readHeadBalance } from './account_records'
import { getFromBookBn } from './book_request'
import { readBookEntryPage } from './entry_records'

export type ReportData = ReturnType<typeof readReportData>

/** What the home shows, section by section. */
export class HomeRepository {
  getHomeData = () => getData('training-video', readHomeData)
  /** The cash and bank accounts with their balances. */
  getCashAccounts = () => getData('asset-balance', readCashAccounts)
  /** One of them as it stands now. */
  getCashAccount = async (accountKey: string) =>
    (await this.getCashAccounts()).list?.find(({ key }) => key === accountKey)
  /** Since the first of the month. */
  getProfit = () => getOfMonth('income-expense-balance', readIncomeExpenseData)
  getDues = () => getData('due-collection-balance', readDueCollectionData)
  getReports = () =>
    getFromBookBn(accounting`home/homepage-reports`, reply => reply.list('data', readReportData))
  getRecentEntries = () => getData('income-expense-entries', readBookEntryPage, { limit: 5 })
  /** What the heads came to since the first of the month. */
  getHeadBalances = () => getOfMonth('account-list-balance', readHeadBalances, { limit: 5 })
}

/** Also a page of the report. */
export const readHeadBalances = (data: JsonFields) => ({
  list: data.list('list', readHeadBalance),
})

const readHomeData = (data: JsonFields) => ({
  /** The host finds the training video by it. */
  video_key: data.text('video_key') ?? '',
  faq_url: data.text('faq_url') ?? '',
})

const readCashAccounts = (data: JsonFields) => ({
  total_balance: readBalance(data, 'total_balance'),
  list: data.list('list', readCashAccount),
})

const readIncomeExpenseData = (data: JsonFields) => ({
  total_income_balance: readBalance(data, 'total_income_balance'),
  total_expense_balance: readBalance(data, 'total_expense_balance'),
  total_balance: readBalance(data, 'total_balance'),
})

const readDueCollectionData = (data: JsonFields) => ({
  account_receivable: readBalance(data, 'account_receivable'),
  account_payable: readBalance(data, 'account_payable'),
  total_balance: readBalance(data, 'total_balance'),
})

/** A report that the host shows. */
const readReportData = (report: JsonFields) => ({
  key: report.text('key'),
  report_bangla_name: report.text('report_bangla_name'),
  url: report.text('url'),
  icon: report.text('icon'),
})

function getData<Data>(
  name: string,
  read: (data: JsonFields) => Data,
  query?: Parameters<typeof withQuery>[1],
) {
  return getFromBookBn(withQuery(accounting`home/${name}`, query), reply => reply.object('data', read))
}

/** The figures come with the month that they are of, and its first day: the next one may begin while the page is open. */
async function getOfMonth<Data extends object>(
  name: string,
  read: (data: JsonFields) => Data,
  query?: Parameters<typeof withQuery>[1],
) {
  const { year, month } = dateTimeOf(new Date())
  // 2025-7-01: the back-end takes the month without its zero.
  const start_date = `${year}-${month}-01`
  return { ...(await getData(name, read, { start_date, ...query })), month, start_date }
}
