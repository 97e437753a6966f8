import { type Signal, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { Paged } from '../../../common/ui/paged'
import type { CashAccount, HeadBalance } from '../data/account_records'
import type { LedgerEntry } from '../data/entry_records'
import { EntryRepository } from '../data/entry_repository'
import { followBook } from '../parts/book_version'
import { inDialog } from '../parts/tell_in_dialog'

export type LedgerEntries = Paged<LedgerEntry>

/** The entries of an account or a head, with its balance. */
export class Ledger<Owner extends CashAccount | HeadBalance> {
  /** The account or head, with its balance. Undefined after a change in the books, until it is read again. */
  readonly owner: Signal<Owner | undefined>
  readonly entries: LedgerEntries

  constructor(page: Handle, owner: Owner, readOwner: () => Promise<Owner | undefined>) {
    this.owner = signal<Owner | undefined>(owner)
    const readIfOld = async () => {
      if (!this.owner.peek()) this.owner.value = await readOwner()
    }
    const ask = async () => {
      const [entries] = await Promise.all([new EntryRepository().getLedger(owner.key), readIfOld()])
      return entries
    }
    this.entries = new Paged(page, ask, { ...inDialog, keyOf: ({ id }) => id })
    followBook(page, () => {
      this.owner.value = undefined
      return this.entries.clearAndReload()
    })
  }
}
