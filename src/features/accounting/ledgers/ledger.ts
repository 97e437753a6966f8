import { type Signal, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { Paged } from '../../../common/ui/paged'
import type { CashAccount, HeadBalance } from '../data/account_records'
import type { LedgerEntry } from '../data/entry_records'
import { EntryRepository } from '../data/entry_repository'
import { reloadOnBookChange } from '../parts/book_version'
import { errorsInDialog } from '../parts/show_error_dialog'

export type LedgerEntries = Paged<LedgerEntry>

/** The entries of an account or a head, with its balance. */
export class Ledger<Account extends CashAccount | HeadBalance> {
  /** The account or head, with its balance. Undefined after a change in the books, until it is read again. */
  readonly account: Signal<Account | undefined>
  readonly entries: LedgerEntries

  constructor(page: Handle, opened: Account, readAccount: () => Promise<Account | undefined>) {
    this.account = signal<Account | undefined>(opened)
    const readIfOld = async () => {
      if (!this.account.peek()) this.account.value = await readAccount()
    }
    const ask = async () => {
      const [entries] = await Promise.all([new EntryRepository().getLedger(opened.key), readIfOld()])
      return entries
    }
    this.entries = new Paged(page, ask, { ...errorsInDialog, keyOf: ({ id }) => id })
    reloadOnBookChange(page, () => {
      this.account.value = undefined
      return this.entries.clearAndReload()
    })
  }
}
