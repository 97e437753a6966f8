import type { LoadersOf, Screen } from '../../app/screens'
import type { CashAccount, HeadBalance, PickedAccount } from './data/account_records'
import type { AccountIcon, ChartRoot, Head } from './data/chart_records'
import type { StoredEntry } from './data/entry_records'
import type { Period } from './data/head_report_repository'

interface OwnScreens {
  AccountingHomeLanding: Screen

  /** All entries, which can be filtered. */
  EntryListMain: Screen
  EntryListDetails: Screen<{ entryId: number }>
  /** The ledger of a cash or bank account. */
  EntryListForSpecificAccount: Screen<{ account: CashAccount }>
  /** The ledger of a head, with what it came to in this period. */
  EntryListForCategory: Screen<{ head: HeadBalance; period: Period }>
  IncomeEntry: Screen<EntryForm>
  ExpenseEntry: Screen<EntryForm>
  TransferEntry: Screen<EntryForm>

  /** The cash and bank accounts with their balances. */
  AccountListMain: Screen
  /** The same list to pick from. */
  AccountListPicker: Screen<object, CashAccount>
  /** Where the money of an entry comes from or goes to. */
  AllAccountList: Screen<object, PickedAccount>
  /** A cash account: a new one beside those that there are, or the given one to edit. */
  AccountCreateOrUpdate: Screen<{ account?: CashAccount; others?: readonly CashAccount[] | undefined }>
  /** What an account should hold, beginning with the first. So far only the gallery opens it. */
  ScreenBalanceAdjustment: Screen<{ accounts: readonly [CashAccount, ...CashAccount[]] }>

  /** The chart of accounts: its roots and their types. */
  AccountingListMain: Screen
  /** The heads under one of its types. */
  AccountingChildList: Screen<{
    /** Bengali name of the type. */
    title: string
    rootAccount: string
    accountType: string
    canCreateAccount: boolean
  }>
  /** It gives the head that was added. */
  AddUpdateAccount: Screen<HeadFormArguments, Head>
  /** A picture for it. */
  IconSelectForAccount: Screen<object, AccountIcon>
  /** What the heads of income and expense came to. */
  AccountExpenseReport: Screen<{ root?: 'income' | 'expense' }>
  /** The head of an income or expense, by way of its type. */
  ExpenseList: Screen<{ root: ChartRoot }, PickedAccount>
  ExpenseListExpanded: Screen<HeadsOfType, PickedAccount>
}

declare module '../../app/screens' {
  interface Screens extends OwnScreens {}
}

interface EntryForm {
  /** The one to edit; none for a new one. */
  entry?: StoredEntry
}

export interface HeadsOfType {
  /** Bengali name of the type. */
  title: string
  /** Its root, by key or by English name. It stands in a heading. */
  rootAccount: string
  /** Key of the type. */
  accountType: string
  /** All that there are. A new one goes where the first of them stands. */
  heads: readonly Head[]
}

export interface HeadFormArguments extends HeadsOfType {
  /** The one to edit; none for a new one. */
  head?: Head | undefined
}

export const screens: LoadersOf<OwnScreens> = {
  AccountingHomeLanding: async () => (await import('./home/accounting_home_view')).AccountingHome,

  EntryListMain: async () => (await import('./entry_list/entry_list_view')).EntryList,
  EntryListDetails: async () => (await import('./entry_details/entry_details_view')).EntryDetails,
  EntryListForSpecificAccount: async () => (await import('./ledgers/account_ledger_view')).AccountLedger,
  EntryListForCategory: async () => (await import('./ledgers/head_ledger_view')).HeadLedger,
  IncomeEntry: async () => (await import('./entry_form/income_expense_view')).IncomeEntry,
  ExpenseEntry: async () => (await import('./entry_form/income_expense_view')).ExpenseEntry,
  TransferEntry: async () => (await import('./entry_form/transfer_entry_view')).TransferEntry,

  AccountListMain: async () => (await import('./cash_accounts/cash_account_list_view')).CashAccountList,
  AccountListPicker: async () => (await import('./cash_accounts/cash_account_list_view')).CashAccountPicker,
  AllAccountList: async () => (await import('./cash_accounts/entry_account_picker_view')).EntryAccountPicker,
  AccountCreateOrUpdate: async () => (await import('./account_form/cash_account_form_view')).CashAccountForm,
  ScreenBalanceAdjustment: async () =>
    (await import('./balance_adjustment/balance_adjustment_view')).BalanceAdjustment,

  AccountingListMain: async () => (await import('./chart/chart_of_accounts_view')).ChartOfAccounts,
  AccountingChildList: async () => (await import('./chart/head_list_view')).HeadList,
  AddUpdateAccount: async () => (await import('./account_form/head_form_view')).HeadForm,
  IconSelectForAccount: async () => (await import('./account_form/icon_picker_view')).IconPicker,
  AccountExpenseReport: async () => (await import('./head_report/head_report_view')).HeadReport,
  ExpenseList: async () => (await import('./head_picker/head_type_picker_view')).HeadTypePicker,
  ExpenseListExpanded: async () => (await import('./head_picker/head_picker_view')).HeadPicker,
}
