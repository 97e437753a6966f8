import type { Handle } from '../../../app/page_stack'
import type { CashAccount } from '../data/account_records'
import { ChartRepository } from '../data/chart_repository'
import type { LedgerEntry } from '../data/entry_records'
import { BookScreen } from '../parts/book_screen'
import { followBook } from '../parts/book_version'
import { deleteFromBook } from '../parts/delete_from_book'
import { type LedgerEntries, ledgerEntries } from './ledger_entries'

const screen = new BookScreen('entry_list_for_specific_account')

/** The ledger of a cash or bank account, which can be edited and deleted here. */
export class AccountLedgerState {
  readonly entries: LedgerEntries
  readonly dispose = screen.leave

  constructor(
    private readonly page: Handle,
    readonly account: CashAccount,
  ) {
    this.entries = ledgerEntries(page, account.key)
    followBook(page, this.entries.loadAnew)
    screen.tell('view_account_wise_record_list', {
      'account name': account.name,
      'account value': `${account.balance ?? null}`,
    })
  }

  get canEdit(): boolean {
    return this.account.editable || this.account.should_opening_balance_update || false
  }

  openDetails = ({ id }: LedgerEntry) => screen.open('EntryListDetails', { entryId: id! })

  /** A form that has changed the account closes the ledger too: it shows what the account was. */
  edit = () => screen.open('AccountCreateOrUpdate', { account: this.account })

  delete = async () => {
    const remove = () => new ChartRepository().deleteAccount(this.account.id!)
    const isDeleted = await deleteFromBook(remove, {
      question: 'আপনি কি হিসাব ডিলিট করতে চান?',
      success: 'অ্যাকাউন্ট সফল ভাবে ডিলিট হয়েছে',
    })
    if (isDeleted) this.page.close()
  }
}
