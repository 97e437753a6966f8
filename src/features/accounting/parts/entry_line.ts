import { bookAmount } from '../../../common/formats/amounts'
import { dayBn } from '../../../common/formats/date_texts'
import type { BookEntry, LedgerEntry } from '../data/entry_records'
import type { Sign } from './taka_widget'

/** What one row of a list of entries says. */
export interface EntryLine {
  iconUrl: string | undefined
  title: string
  subtitle: string | undefined
  /** Whether an income or expense has been paid. A ledger doesn't tell. */
  status?: 'paid' | 'due' | undefined
  dateText: string
  amountText: string
  sign: Sign
}

export const statusTexts = { paid: 'পরিশোধকৃত', due: 'বাকি' }

/** Of the home and the list of all entries. */
export function lineOfBookEntry(entry: BookEntry): EntryLine {
  return {
    iconUrl: entry.icon,
    title: entry.name_bn,
    subtitle: entry.note,
    status: entry.balance_status === 'paid' ? 'paid' : 'due',
    dateText: dayBn(entry.entry_at),
    amountText: bookAmount(entry.balance),
    sign: entry.root_account === 'expense' ? 'minus' : 'plus',
  }
}

/** Of the ledger of a head, or of the account with this key: there a minus marks the money that went out. */
export function lineOfLedgerEntry(entry: LedgerEntry, account?: string): EntryLine {
  return {
    iconUrl: entry.icon,
    title: entry.name_bn ?? '',
    subtitle: entry.note,
    dateText: dayBn(entry.created_at),
    amountText: bookAmount(entry.amount),
    sign: account !== undefined && entry.credit_account_key === account ? 'minus' : 'plus',
  }
}
