import type { Handle } from '../../../app/page_stack'
import { failureText } from '../../../common/api/api_failure'
import { Paged } from '../../../common/ui/paged'
import type { LedgerEntry } from '../data/entry_records'
import { EntryRepository } from '../data/entry_repository'
import { LedgrinCommonUtil } from '../parts/ledgrin_common_util'

export type LedgerEntries = Paged<LedgerEntry>

/** What went in and out of an account, or under a head. */
export function ledgerEntries(
  page: Pick<Handle, 'isOpen'>,
  key: string,
  onOffline: () => void,
): LedgerEntries {
  return new Paged(page, () => new EntryRepository().getLedger(key), {
    keyOf: ({ id }) => id,
    onFailure: error => LedgrinCommonUtil.somethingWentWrongDialog(failureText(error)),
    onOffline,
  })
}
