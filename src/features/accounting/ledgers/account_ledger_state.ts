import type { Handle } from '../../../app/page_stack'
import type { CashAccount } from '../data/account_records'
import { ChartRepository } from '../data/chart_repository'
import type { LedgerEntry } from '../data/entry_records'
import { HomeRepository } from '../data/home_repository'
import { BookScreen } from '../parts/book_screen'
import { deleteFromBook } from '../parts/delete_from_book'
import { Ledger } from './ledger'

const screen = new BookScreen('entry_list_for_specific_account')

/** The state of the page with the ledger of a cash or bank account, which can be edited and deleted there. */
export class AccountLedgerState {
  readonly ledger: Ledger<CashAccount>
  readonly dispose = screen.leave

  constructor(
    private readonly page: Handle,
    private readonly opened: CashAccount,
  ) {
    this.ledger = new Ledger(page, opened, () => new HomeRepository().getCashAccount(opened.key))
    screen.logEvent('view_account_wise_record_list', {
      'account name': opened.name,
      'account value': `${opened.balance ?? null}`,
    })
  }

  get canDelete(): boolean {
    return this.ledger.account.value?.deletable ?? false
  }

  get canEdit(): boolean {
    const { editable, should_opening_balance_update } = this.ledger.account.value ?? {}
    return editable || should_opening_balance_update || false
  }

  openDetails = ({ id }: LedgerEntry) => screen.open('EntryListDetails', { entryId: id! })

  /** Opens the form of the account. If the account is changed there, the form also closes this page. */
  edit = () => screen.open('AccountCreateOrUpdate', { account: this.ledger.account.peek() })

  delete = async () => {
    const remove = () => new ChartRepository().deleteAccount(this.opened.id!)
    const isDeleted = await deleteFromBook(remove, {
      question: 'আপনি কি হিসাব ডিলিট করতে চান?',
      success: 'অ্যাকাউন্ট সফল ভাবে ডিলিট হয়েছে',
    })
    if (isDeleted) this.page.close()
  }
}
