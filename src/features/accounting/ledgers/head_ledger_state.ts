import { signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { Constants } from '../../../common/formats/constants'
import { EventHandler } from '../../../common/host/analytics/event_handler'
import type { HeadBalance } from '../data/account_records'
import type { LedgerEntry } from '../data/entry_records'
import { LedgrinCommonUtil } from '../parts/ledgrin_common_util'
import { openFrom } from '../parts/open_from'
import { type LedgerEntries, ledgerEntries } from './ledger_entries'

const screen = 'entry_list_for_category'
const open = openFrom(screen)

/** The ledger of a head of income or expense. */
export class HeadLedgerState {
  readonly entries: LedgerEntries
  /** Only the first load is announced by a placeholder; later ones leave the list blank. */
  readonly isFirstLoad = signal(true)
  #isChanged = false

  constructor(page: Handle<boolean>, category: HeadBalance) {
    this.entries = ledgerEntries(page, category.key, () =>
      LedgrinCommonUtil.somethingWentWrongDialog(Constants.genericError),
    )
    page.onBack = () => page.close(this.#isChanged)
    EventHandler.categoryWiseRecord({
      eventName: 'view_category_wise_record_list',
      medium: EventHandler.lastClassName,
      source: screen,
      'category id': category.key,
      'category name': category.name,
    })
  }

  dispose() {
    EventHandler.lastClassName = screen
  }

  openDetails = async ({ id }: LedgerEntry) => {
    if (!(await open('EntryListDetails', { entryId: id! }).result)) return
    this.#isChanged = true
    this.isFirstLoad.value = false
    await this.entries.loadAnew()
  }
}
