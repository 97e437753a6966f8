import type { Loaders } from '../../../app/screens'
import type {
  AccountDataListModel,
  ExpenseListExpandedModelData,
  PickedAccount,
} from '../data/account_records'
import type { IconListData } from '../data/chart_of_account_repository'

/** Where a screen answers with true, the book has changed and its opener loads again. */
declare module '../../../app/screens' {
  interface Screens {
    AccountingHomeLanding: Screen
    /** A cash or bank account for an entry. */
    AllAccountList: Screen<object, PickedAccount>
    /** The cash and bank accounts with their balances. */
    AccountListMain: Screen<object, boolean>
    /** The same list to pick from. */
    AccountListPicker: Screen<object, AccountDataListModel>
    /** A cash account: a new one, or the given one to edit. */
    AccountCreateOrUpdate: Screen<{ account?: AccountDataListModel }, boolean>
    /** A head or account of the chart. It gives the one that was added. */
    AddUpdateAccount: Screen<AddUpdateAccountArguments, ExpenseListExpandedModelData | true>
    /** A picture for it; true when there are none to choose from. */
    IconSelectForAccount: Screen<object, IconListData | true>
    /** What the heads of income and expense came to. */
    AccountExpenseReport: Screen<{ root?: 'income' | 'expense' }, boolean>
    /** The chart of accounts. */
    AccountingListMain: Screen
    /** The accounts under one of its types. */
    AccountingChildList: Screen<{
      /** Bengali name of the type. */
      title: string
      rootAccount: string
      accountType: string
      canCreateAccount: boolean
    }>
  }
}

export interface AddUpdateAccountArguments {
  /** Bengali name of the type of account. */
  title: string
  /** English name of the root, shown as a heading. */
  rootAccount: string
  /** Key of the type. */
  accountType: string
  /** All accounts of the type. A new one goes where the first of them stands. */
  otherAccounts: readonly ExpenseListExpandedModelData[]
  /** The one to edit; none for a new one. */
  account?: ExpenseListExpandedModelData
}

export const screens: Loaders = {
  AccountingHomeLanding: async () =>
    (await import('./home/accounting_home_landing_view')).AccountingHomeLanding,
  AccountListMain: async () => (await import('./account_list/account_list_main_view')).AccountListMain,
  AccountListPicker: async () => (await import('./account_list/account_list_main_view')).AccountListPicker,
  AccountCreateOrUpdate: async () =>
    (await import('./account_form/account_create_update_view')).AccountCreateOrUpdate,
  AddUpdateAccount: async () => (await import('./account_form/add_update_account_view')).AddUpdateAccount,
  IconSelectForAccount: async () => (await import('./account_form/icon_select_view')).IconSelectForAccount,
  AccountExpenseReport: async () =>
    (await import('./report/account_expense_report_view')).AccountExpenseReport,
  AccountingListMain: async () => (await import('./chart/accounting_list_main_view')).AccountingListMain,
  AccountingChildList: async () => (await import('./chart/accounting_child_list_view')).AccountingChildList,
  AllAccountList: async () => (await import('./account_picker/all_account_list_view')).AllAccountList,
}
