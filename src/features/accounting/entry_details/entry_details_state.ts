import type { Handle } from '../../../app/page_stack'
import { failureText } from '../../../common/api/api_failure'
import { EventHandler } from '../../../common/host/analytics/event_handler'
import { Loaded } from '../../../common/ui/loaded'
import type { StoredEntry } from '../data/entry_records'
import { EntryRepository } from '../data/entry_repository'
import { BookChange } from '../parts/book_change'
import { deleteFromBook } from '../parts/delete_from_book'
import { LedgrinCommonUtil } from '../parts/ledgrin_common_util'
import { openFrom } from '../parts/open_from'

const screen = 'entry_list_details'
const open = openFrom(screen)

/** What each kind of entry is called, and the form that edits it. */
const kinds = {
  income: ['আয়', 'IncomeEntry'],
  expense: ['ব্যয়', 'ExpenseEntry'],
  transfer: ['ট্রান্সফার', 'TransferEntry'],
} as const

/** One entry, which can be edited and deleted here. */
export class EntryDetailsState {
  readonly entry: Loaded<StoredEntry>
  readonly #repository = new EntryRepository()
  readonly #change = new BookChange()
  #isChanged = false

  constructor(
    private readonly page: Handle<boolean>,
    private readonly entryId: number,
  ) {
    const ask = () => this.#repository.getEntry(entryId)
    this.entry = new Loaded(page, ask, {
      onFailure: error => LedgrinCommonUtil.somethingWentWrongDialog(failureText(error)),
      onOffline: () => LedgrinCommonUtil.showWaitForInternetDialog(page),
    })
    this.entry.value.subscribe(entry => {
      if (entry) tellOfView(entry)
    })
    page.onBack = () => {
      if (!this.#change.isUnderWay) page.close(this.#isChanged)
    }
  }

  dispose() {
    EventHandler.lastClassName = screen
  }

  edit = async () => {
    const entry = this.entry.value.peek()
    const form = kindOf(entry)?.[1]
    if (!form || !(await open(form, { entry }).result)) return
    this.#isChanged = true
    await this.entry.loadAnew()
  }

  delete = async () => {
    const isDeleted = await deleteFromBook(this.#change, () => this.#repository.deleteEntry(this.entryId), {
      question: 'আপনি কি হিসাব ডিলিট করতে চান?',
      success: 'হিসাবটি সফল ভাবে ডিলিট হয়েছে',
    })
    if (isDeleted) this.page.close(true)
  }
}

function tellOfView(entry: StoredEntry) {
  EventHandler.entryDetailsEventData({
    eventName: 'view_record_details',
    source: screen,
    type: kindName(entry) ?? '',
  })
}

export const kindName = (entry: StoredEntry) => kindOf(entry)?.[0]

function kindOf(entry: StoredEntry | undefined) {
  return Object.hasOwn(kinds, entry?.source_type ?? '')
    ? kinds[entry!.source_type as keyof typeof kinds]
    : undefined
}
