import { bookAmount } from '../../../common/formats/amounts'
import { dayBn } from '../../../common/formats/date_texts'
import type { BookEntry, LedgerEntry } from '../data/entry_records'
import type { Sign } from './taka_widget'

/** The content of a row in a list of entries. */
export interface EntryLine {
  iconUrl: string | undefined
  title: string
  subtitle: string | undefined
  /** Undefined in a ledger, whose entries have no status. */
  status?: 'paid' | 'due' | undefined
  dateText: string
  amountText: string
  sign: Sign
}

export const statusTexts = { paid: 'পরিশোধকৃত', due: 'বাকি' }

/** Returns the row for an entry on the home page or in the list of all entries. */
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

/**
 * Returns the row for an entry of a ledger. `account` is the key of the ledger's cash account: money that
 * left this account gets a minus. Undefined for the ledger of a head.
 */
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
