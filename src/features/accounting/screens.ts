import type { LoadersOf, Screen } from '../../app/screens'
import type { CashAccount, HeadBalance, PickedAccount } from './data/account_records'
import type { AccountIcon, ChartRoot, Head } from './data/chart_records'
import type { StoredEntry } from './data/entry_records'
import type { Period } from './data/head_report_repository'

interface OwnScreens {
  AccountingHomeLanding: Screen

  /** The list of all entries, with filters. */
  EntryListMain: Screen
  EntryListDetails: Screen<{ entryId: number }>
  /** The ledger of a cash or bank account. */
  EntryListForSpecificAccount: Screen<{ account: CashAccount }>
  /** The ledger of a head, with its total in `period`. */
  EntryListForCategory: Screen<{ head: HeadBalance; period: Period }>
  IncomeEntry: Screen<EntryFormArguments>
  ExpenseEntry: Screen<EntryFormArguments>
  TransferEntry: Screen<EntryFormArguments>

  /** The list of cash and bank accounts with their balances. */
  AccountListMain: Screen
  /** The list of cash and bank accounts, to pick one. Its result is that account. */
  AccountListPicker: Screen<object, CashAccount>
  /** The accounts that an entry can take money from or pay money into. Its result is the picked account. */
  AllAccountList: Screen<object, PickedAccount>
  /**
   * The form that edits `account`, or adds a cash account if `account` is undefined. `others` are the
   * existing accounts: after a lost reply, the new account is found because it isn't one of them.
   */
  AccountCreateOrUpdate: Screen<{ account?: CashAccount; others?: readonly CashAccount[] | undefined }>
  /**
   * The form that corrects the balance of an account. It starts with the first of `accounts`. So far, only
   * the gallery opens this screen.
   */
  ScreenBalanceAdjustment: Screen<{ accounts: readonly [CashAccount, ...CashAccount[]] }>

  /** The chart of accounts: its five roots and the account types under each. */
  AccountingListMain: Screen
  /** The heads of one account type. */
  AccountingChildList: Screen<{
    /** Bengali name of the type. */
    title: string
    rootAccount: string
    accountType: string
    canCreateAccount: boolean
  }>
  /** The form that edits or adds a head. Its result is the head that was added. */
  AddUpdateAccount: Screen<HeadFormArguments, Head>
  /** The icons for a head. Its result is the icon that was picked. */
  IconSelectForAccount: Screen<object, AccountIcon>
  /** The report with the total of each income and expense head. */
  AccountExpenseReport: Screen<{ root?: 'income' | 'expense' }>
  /** The choice of an entry's head: first its account type, then the head itself on `ExpenseListExpanded`. */
  ExpenseList: Screen<{ root: ChartRoot }, PickedAccount>
  ExpenseListExpanded: Screen<HeadsOfType, PickedAccount>
}

declare module '../../app/screens' {
  interface Screens extends OwnScreens {}
}

interface EntryFormArguments {
  /** The entry to edit. Undefined for a new entry. */
  entry?: StoredEntry
}

export interface HeadsOfType {
  /** Bengali name of the type. */
  title: string
  /** Key or English name of the type's root. It is shown in a heading of the form. */
  rootAccount: string
  /** Key of the type. */
  accountType: string
  /** All heads of the type. A new head gets the root and the type of the first of them. */
  heads: readonly Head[]
}

export interface HeadFormArguments extends HeadsOfType {
  /** The head to edit. Undefined for a new head. */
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
