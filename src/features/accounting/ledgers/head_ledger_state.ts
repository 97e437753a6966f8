import type { Handle } from '../../../app/page_stack'
import type { HeadBalance } from '../data/account_records'
import type { LedgerEntry } from '../data/entry_records'
import { BookScreen } from '../parts/book_screen'
import { followBook } from '../parts/book_version'
import { type LedgerEntries, ledgerEntries } from './ledger_entries'

const screen = new BookScreen('entry_list_for_category')

/** The ledger of a head of income or expense. */
export class HeadLedgerState {
  readonly entries: LedgerEntries
  readonly dispose = screen.leave

  constructor(page: Handle, head: HeadBalance) {
    this.entries = ledgerEntries(page, head.key)
    followBook(page, this.entries.loadAnew)
    screen.tell('view_category_wise_record_list', { 'category id': head.key, 'category name': head.name })
  }

  openDetails = ({ id }: LedgerEntry) => screen.open('EntryListDetails', { entryId: id! })
}
