import type { Loaders } from '../../../app/screens'
import type {
  AccountDataListModel,
  AccountExpenseDataListModel,
  ExpenseListExpandedModelData,
  PickedAccount,
} from '../data/account_records'
import type { ExpenseListData } from '../data/account_type_records'
import type { EntryListDetailsResponseData } from '../data/entry_records'

interface EntryForm {
  /** The one to edit; none for a new one. */
  entry?: EntryListDetailsResponseData
}

export interface HeadsOfType {
  /** Bengali name of the type. */
  title: string
  /** English name of the root. */
  rootAccount: string
  /** Key of the type. */
  accountType: string
  heads: readonly ExpenseListExpandedModelData[]
}

/** Where a screen answers with true, the book has changed. */
declare module '../../../app/screens' {
  interface Screens {
    IncomeEntry: Screen<EntryForm, boolean>
    ExpenseEntry: Screen<EntryForm, boolean>
    TransferEntry: Screen<EntryForm, boolean>
    /** The head of an income or expense, by way of its type. */
    ExpenseList: Screen<{ root: ExpenseListData }, PickedAccount>
    ExpenseListExpanded: Screen<HeadsOfType, PickedAccount>
    EntryListMain: Screen<object, boolean>
    EntryListDetails: Screen<{ entryId: number }, boolean>
    EntryListForSpecificAccount: Screen<{ account: AccountDataListModel }, boolean>
    EntryListForCategory: Screen<{ category: AccountExpenseDataListModel }, boolean>
    /** It begins with the first account. */
    ScreenBalanceAdjustment: Screen<
      { accounts: readonly [AccountDataListModel, ...AccountDataListModel[]] },
      boolean
    >
  }
}

export const screens: Loaders = {
  IncomeEntry: async () => (await import('./entry_form/income_expense_view')).IncomeEntry,
  ExpenseEntry: async () => (await import('./entry_form/income_expense_view')).ExpenseEntry,
  TransferEntry: async () => (await import('./entry_form/transfer_entry_view')).TransferEntry,
  ExpenseList: async () => (await import('./source_picker/expense_list_view')).ExpenseList,
  ExpenseListExpanded: async () =>
    (await import('./source_picker/expense_list_expanded_view')).ExpenseListExpanded,
  EntryListMain: async () => (await import('./entry_list/entry_list_main_view')).EntryListMain,
  EntryListDetails: async () => (await import('./entry_details/entry_list_details_view')).EntryListDetails,
  EntryListForSpecificAccount: async () =>
    (await import('./ledgers/entry_list_for_specific_account_view')).EntryListForSpecificAccount,
  EntryListForCategory: async () =>
    (await import('./ledgers/entry_list_for_category_view')).EntryListForCategory,
  ScreenBalanceAdjustment: async () =>
    (await import('./balance_adjustment/balance_adjustment_view')).ScreenBalanceAdjustment,
}
