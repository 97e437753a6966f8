import type { CartEvent } from '../../../common/host/analytics/fb_add_to_cart'
import { BookScreen } from '../parts/book_screen'
import type { EntryKind } from './entry_form'

export interface IncomeExpenseKind extends EntryKind {
  title: string
  /** The root of the chart under which the head is picked. */
  root: 'income' | 'expense'
  accountLabel: string
  /** The analytics event for a saved entry. */
  cartEvent: CartEvent
}

export const income: IncomeExpenseKind = {
  type: 'Income',
  screen: new BookScreen('income_entry_main'),
  title: 'আয়ের এন্ট্রি',
  root: 'income',
  accountLabel: 'যে অ্যাকাউন্টে জমা হবে *',
  leaveMessage: 'আপনার এন্ট্রি এখনও শেষ হয়নি, এন্ট্রি যোগ করায় ফেরত যেতে চান? ',
  cartEvent: 'incomeSaved',
}

export const expense: IncomeExpenseKind = {
  type: 'Expense',
  screen: new BookScreen('expense_entry_main'),
  title: 'ব্যয়ের এন্ট্রি',
  root: 'expense',
  accountLabel: 'যে একাউন্ট থেকে যাবে *',
  leaveMessage: 'আপনার এন্ট্রি এখনও শেষ হয়নি, এন্ট্রি যোগ করায় ফেরত জেতে চান?',
  cartEvent: 'expenseSaved',
}
