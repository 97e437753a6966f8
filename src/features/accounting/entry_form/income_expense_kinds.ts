import { EventHandler } from '../../../common/host/analytics/event_handler'
import type { ChartRoot } from '../data/chart_records'
import { ChartRepository } from '../data/chart_repository'
import { EntryRepository } from '../data/entry_repository'
import type { EntryKind, Post } from './entry_form'

export interface IncomeExpenseKind extends EntryKind {
  title: string
  accountLabel: string
  /** The side of the stored entry on which the head stands; the account stands on the other one. */
  headSide: 'credit' | 'debit'
  /** What the analytics services take for the product that was bought. */
  purchaseId: string
  fetchHeads: () => Promise<ChartRoot>
  post: Post
}

export const income: IncomeExpenseKind = {
  type: 'Income',
  screen: 'income_entry_main',
  title: 'আয়ের এন্ট্রি',
  accountLabel: 'যে অ্যাকাউন্টে জমা হবে *',
  leaveMessage: 'আপনার এন্ট্রি এখনও শেষ হয়নি, এন্ট্রি যোগ করায় ফেরত যেতে চান? ',
  headSide: 'credit',
  purchaseId: '1020',
  sendEvent: EventHandler.incomeEntryEventData,
  fetchHeads: () => new ChartRepository().getRoot('income'),
  post: (fields, id) => new EntryRepository().post('income', fields, id),
}

export const expense: IncomeExpenseKind = {
  type: 'Expense',
  screen: 'expense_entry_main',
  title: 'ব্যয়ের এন্ট্রি',
  accountLabel: 'যে একাউন্ট থেকে যাবে *',
  leaveMessage: 'আপনার এন্ট্রি এখনও শেষ হয়নি, এন্ট্রি যোগ করায় ফেরত জেতে চান?',
  headSide: 'debit',
  purchaseId: '1021',
  sendEvent: EventHandler.expenseEntryEventData,
  fetchHeads: () => new ChartRepository().getRoot('expense'),
  post: (fields, id) => new EntryRepository().post('expense', fields, id),
}
