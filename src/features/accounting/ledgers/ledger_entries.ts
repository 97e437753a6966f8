import type { Handle } from '../../../app/page_stack'
import { Paged } from '../../../common/ui/paged'
import type { LedgerEntry } from '../data/entry_records'
import { EntryRepository } from '../data/entry_repository'
import { inDialogs } from '../parts/book_failures'

export type LedgerEntries = Paged<LedgerEntry>

/** What went in and out of an account, or under a head. */
export const ledgerEntries = (
  page: Handle,
  key: string,
  onOffline = inDialogs(page).onOffline,
): LedgerEntries =>
  new Paged(page, () => new EntryRepository().getLedger(key), {
    ...inDialogs(page),
    onOffline,
    keyOf: ({ id }) => id,
  })
