import type { Loaders } from '../../app/screens'

declare module '../../app/screens' {
  interface Screens {
    AccountingHomeLanding: Screen
    IncomeEntry: Screen
    ExpenseEntry: Screen
    TransferEntry: Screen
  }
}

export const screens: Loaders = {}
