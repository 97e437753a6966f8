import type { Handle } from '../../../app/page_stack'
import { Loaded } from '../../../common/ui/loaded'
import type { StoredEntry } from '../data/entry_records'
import { EntryRepository } from '../data/entry_repository'
import { BookScreen, logBookEvent } from '../parts/book_screen'
import { reloadOnBookChange } from '../parts/book_version'
import { deleteFromBook } from '../parts/delete_from_book'
import { errorsInDialog } from '../parts/show_error_dialog'

const screen = new BookScreen('entry_list_details')

/** The name of each kind of entry, and the screen that edits it. */
const kinds = {
  income: ['আয়', 'IncomeEntry'],
  expense: ['ব্যয়', 'ExpenseEntry'],
  transfer: ['ট্রান্সফার', 'TransferEntry'],
} as const

/** The state of the page that shows an entry, and on which it can be edited and deleted. */
export class EntryDetailsState {
  readonly entry: Loaded<StoredEntry>
  readonly dispose = screen.leave
  readonly #repository = new EntryRepository()

  constructor(
    private readonly page: Handle,
    private readonly entryId: number,
  ) {
    const ask = () => this.#repository.getEntry(entryId)
    this.entry = new Loaded(page, ask, errorsInDialog)
    this.entry.value.subscribe(entry => {
      if (entry) logView(entry)
    })
    reloadOnBookChange(page, this.entry.clearAndReload)
  }

  edit = () => {
    const entry = this.entry.value.peek()
    const form = kindOf(entry)?.[1]
    if (form) screen.open(form, { entry })
  }

  delete = async () => {
    const isDeleted = await deleteFromBook(() => this.#repository.deleteEntry(this.entryId), {
      question: 'আপনি কি হিসাব ডিলিট করতে চান?',
      success: 'হিসাবটি সফল ভাবে ডিলিট হয়েছে',
    })
    if (isDeleted) this.page.close()
  }
}

/** Sends the event for a shown entry. It has no `medium`, like the event of the entry list's filter. */
function logView(entry: StoredEntry) {
  logBookEvent({ eventName: 'view_record_details', source: screen.name, type: kindName(entry) ?? '' })
}

export const kindName = (entry: StoredEntry) => kindOf(entry)?.[0]

function kindOf(entry: StoredEntry | undefined) {
  return Object.hasOwn(kinds, entry?.source_type ?? '')
    ? kinds[entry!.source_type as keyof typeof kinds]
    : undefined
}
