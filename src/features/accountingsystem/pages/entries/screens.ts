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

export const screens: Loaders = {}
