import { accounting } from '../../../common/api/addresses'
import { withQuery } from '../../../common/api/form_and_query'
import type { JsonFields } from '../../../common/api/json_fields'
import { dateTimeOf } from '../../../common/formats/dates'
import { readBalance, readCashAccount, readHeadBalance } from './account_records'
import { getFromBookBn } from './book_request'
import { readBookEntryPage } from './entry_records'

export type ReportData = ReturnType<typeof readReportData>

/** Reads the sections of the accounting home page. */
export class HomeRepository {
  getHomeData = () => getData('training-video', readHomeData)
  /** Returns the cash and bank accounts with their balances. */
  getCashAccounts = () => getData('asset-balance', readCashAccounts)
  /** Returns one cash or bank account with its current balance. */
  getCashAccount = async (accountKey: string) =>
    (await this.getCashAccounts()).list?.find(({ key }) => key === accountKey)
  /** Returns the income, the expense and the profit since the first of the month. */
  getProfit = () => getOfMonth('income-expense-balance', readIncomeExpenseData)
  getDues = () => getData('due-collection-balance', readDueCollectionData)
  getReports = () =>
    getFromBookBn(accounting`home/homepage-reports`, reply => reply.list('data', readReportData))
  getRecentEntries = () => getData('income-expense-entries', readBookEntryPage, { limit: 5 })
  /** Returns the totals of the first five heads since the first of the month. */
  getHeadBalances = () => getOfMonth('account-list-balance', readHeadBalances, { limit: 5 })
}

/** Reads the totals of heads, for the home page and for the report. */
export const readHeadBalances = (data: JsonFields) => ({
  list: data.list('list', readHeadBalance),
})

const readHomeData = (data: JsonFields) => ({
  /** The key with which the host finds the training video. */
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

/** Reads the name and the address of a report that the host shows. */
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

/**
 * Requests the amounts of the current month. Returns them with this month and its first day, since a new
 * month may begin while the page is open.
 */
async function getOfMonth<Data extends object>(
  name: string,
  read: (data: JsonFields) => Data,
  query?: Parameters<typeof withQuery>[1],
) {
  const { year, month } = dateTimeOf(new Date())
  // For example 2025-7-01: the back-end accepts a month without a leading zero.
  const start_date = `${year}-${month}-01`
  return { ...(await getData(name, read, { start_date, ...query })), month, start_date }
}
