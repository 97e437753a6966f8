import type { Handle } from '../../../../app/page_stack'
import { failureText } from '../../../../common/api/api_failure'
import { Paged } from '../../../../common/ui/paged'
import { entryPage } from '../../data/entry_pages'
import type { EntryListForCategoryList } from '../../data/entry_records'
import { SpecificAccountListRepository } from '../../data/specific_account_list_repository'
import { LedgrinCommonUtil } from '../../parts/ledgrin_common_util'

export type LedgerEntries = Paged<EntryListForCategoryList>

/** What went in and out of an account, or under a head. */
export function ledgerEntries(
  page: Pick<Handle, 'isOpen'>,
  key: string,
  onOffline: () => void,
): LedgerEntries {
  const repository = new SpecificAccountListRepository()
  return new Paged(page, () => entryPage(nextUrl => repository.getEntryListForSpecificAcc(key, nextUrl)), {
    keyOf: ({ id }) => id,
    onFailure: error => LedgrinCommonUtil.somethingWentWrongDialog(failureText(error)),
    onOffline,
  })
}
