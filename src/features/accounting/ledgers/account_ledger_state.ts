import type { Handle } from '../../../app/page_stack'
import { EventHandler } from '../../../common/host/analytics/event_handler'
import type { CashAccount } from '../data/account_records'
import { ChartRepository } from '../data/chart_repository'
import type { LedgerEntry } from '../data/entry_records'
import { BookChange } from '../parts/book_change'
import { deleteFromBook } from '../parts/delete_from_book'
import { LedgrinCommonUtil } from '../parts/ledgrin_common_util'
import { openFrom } from '../parts/open_from'
import { type LedgerEntries, ledgerEntries } from './ledger_entries'

const screen = 'entry_list_for_specific_account'
const open = openFrom(screen)

/** The ledger of a cash or bank account, which can be edited and deleted here. */
export class AccountLedgerState {
  readonly entries: LedgerEntries
  readonly #change = new BookChange()
  #isChanged = false

  constructor(
    private readonly page: Handle<boolean>,
    readonly account: CashAccount,
  ) {
    this.entries = ledgerEntries(page, account.key, () => LedgrinCommonUtil.showWaitForInternetDialog(page))
    page.onBack = () => {
      if (!this.#change.isUnderWay) page.close(this.#isChanged)
    }
    EventHandler.specificEntryListEventData({
      eventName: 'view_account_wise_record_list',
      source: screen,
      medium: EventHandler.lastClassName,
      'account name': account.name,
      'account value': `${account.balance ?? null}`,
    })
  }

  dispose() {
    EventHandler.lastClassName = screen
  }

  get canEdit(): boolean {
    return this.account.editable || this.account.should_opening_balance_update || false
  }

  load = () => this.entries.loadAnew()

  openDetails = async ({ id }: LedgerEntry) => {
    if (await open('EntryListDetails', { entryId: id! }).result) this.#isChanged = true
    await this.load()
  }

  /** A form that has saved closes the ledger too. */
  edit = async () => {
    await open('AccountCreateOrUpdate', { account: this.account }).result
    if (this.page.isOpen) await this.load()
  }

  delete = async () => {
    const remove = () => new ChartRepository().deleteAccount(this.account.id!)
    const isDeleted = await deleteFromBook(this.#change, remove, {
      question: 'আপনি কি হিসাব ডিলিট করতে চান?',
      success: 'অ্যাকাউন্ট সফল ভাবে ডিলিট হয়েছে',
    })
    if (isDeleted) this.page.close(true)
  }
}
