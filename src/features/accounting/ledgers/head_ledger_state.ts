import type { Handle } from '../../../app/page_stack'
import type { HeadBalance } from '../data/account_records'
import type { LedgerEntry } from '../data/entry_records'
import { HeadReportRepository, type Period } from '../data/head_report_repository'
import { BookScreen } from '../parts/book_screen'
import { Ledger } from './ledger'

const screen = new BookScreen('entry_list_for_category')

/** The state of the page that shows the ledger of an income or expense head. */
export class HeadLedgerState {
  readonly ledger: Ledger<HeadBalance>
  readonly dispose = screen.leave

  constructor(page: Handle, head: HeadBalance, period: Period) {
    const readHead = () => new HeadReportRepository().getHeadBalance(head, period)
    // The report leaves out a head without entries, for example after its last one was deleted.
    this.ledger = new Ledger(page, head, async () => (await readHead()) ?? { ...head, balance: 0 })
    screen.logEvent('view_category_wise_record_list', { 'category id': head.key, 'category name': head.name })
  }

  openDetails = ({ id }: LedgerEntry) => screen.open('EntryListDetails', { entryId: id! })
}
