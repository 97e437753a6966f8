import type { Loaders } from '../../../../app/screens'
import type { AccountDataListModel, AccountExpenseDataListModel } from '../../data_layer/account_records'
import type { EntryListDetailsResponseData } from '../../data_layer/entry_records'

interface EntryForm {
  /** The one to edit; none for a new one. */
  entry?: EntryListDetailsResponseData
}

/** Each answers with true when the book has changed. */
declare module '../../../../app/screens' {
  interface Screens {
    IncomeEntry: Screen<EntryForm, boolean>
    ExpenseEntry: Screen<EntryForm, boolean>
    TransferEntry: Screen<EntryForm, boolean>
    EntryListMain: Screen<object, boolean>
    EntryListDetails: Screen<{ entryId: number }, boolean>
    EntryListForSpecificAccount: Screen<{ account: AccountDataListModel }, boolean>
    EntryListForCategory: Screen<{ category: AccountExpenseDataListModel }, boolean>
    ScreenBalanceAdjustment: Screen<{ accounts: readonly AccountDataListModel[] }, boolean>
  }
}

export const screens: Loaders = {
  EntryListMain: async () => (await import('./entry_list/entry_list_main_view')).EntryListMain,
  EntryListDetails: async () => (await import('./entry_details/entry_list_details_view')).EntryListDetails,
  EntryListForSpecificAccount: async () =>
    (await import('./ledgers/entry_list_for_specific_account_view')).EntryListForSpecificAccount,
  EntryListForCategory: async () =>
    (await import('./ledgers/entry_list_for_category_view')).EntryListForCategory,
}
