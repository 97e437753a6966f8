import type { Handle } from '../../../app/page_stack'
import { Paged } from '../../../common/ui/paged'
import type { LedgerEntry } from '../data/entry_records'
import { EntryRepository } from '../data/entry_repository'
import { inDialog } from '../parts/tell_in_dialog'

export type LedgerEntries = Paged<LedgerEntry>

/** What went in and out of an account, or under a head. */
export const ledgerEntries = (page: Handle, key: string): LedgerEntries =>
  new Paged(page, () => new EntryRepository().getLedger(key), { ...inDialog, keyOf: ({ id }) => id })
